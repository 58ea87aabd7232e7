namespace Tarnwel;

// What others see in it: a boss at the edge, a den, and something to shoot at.
public partial class RiftBoss
{
    [Unbuilt] public bool Alive => false;
    [Unbuilt] public int Side => 0;
    [Unbuilt] public float SafeX => 0;
    [Unbuilt] public Vector2 SeenSpan => default;

    [Unbuilt] public float AimX => 0;
    [Unbuilt] public Vector2 AimPoint => default;

    /// <summary>Where its bar of hit points is drawn.</summary>
    [Unbuilt] public float BarTop => 0;

    [Unbuilt] public float MouthX => 0;
    public bool Active => true;
    public float NearX => MouthX;
    public void Wake() { }

    public float SiegeX => X;
    public bool Standing => Alive;
    public bool Open => true;
    [Unbuilt] public float EdgeX(float x) => 0;
    public Vector2 Mouth => AimPoint;
    [Unbuilt] public Vector2 HitPoint(Vector2 from) => default;
    public void Damage(float dmg, int side, Entity who) => Hit(dmg, who);
    [Unbuilt] public void HitFx(Vector2 at, bool rocket, bool laser) { }
    public void SiegeOver() { }

    public bool MortarReady => Alive;

    /// <summary>A shot flies from here to there; tells whether it stops on the way, and where.</summary>
    [Unbuilt]
    public bool Struck(Vector2 from, Vector2 to, out Vector2 at)
    {
        at = to;
        return false;
    }

    public bool Claim(Vector2 target, out Vector2 at)
    {
        at = target;
        return false;
    }

    [Unbuilt] public void Blast(Vector2 at, float radius, float damage) { }
    public float Fog(Vector2 at) => 0;
    public bool FogBurst(Vector2 at, float dt) => false;

    /// <summary>Where a level shot at this height meets it; not a number when it passes.</summary>
    [Unbuilt] public float EntryX(float y) => float.NaN;
}
