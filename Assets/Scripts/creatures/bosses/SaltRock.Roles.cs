namespace Tarnwel;

// What others see in it: a boss at the edge, and something to shoot at once its ooze is out.
public partial class SaltRock
{
    [Unbuilt] public bool Alive => false;

    /// <summary>The ooze stands outside and can be hit.</summary>
    [Unbuilt] public bool OutStanding => false;

    [Unbuilt] public int Side => 0;
    [Unbuilt] public float FrontX => 0;
    [Unbuilt] public float SafeX => 0;
    [Unbuilt] public Vector2 SeenSpan => default;

    [Unbuilt] public Vector2 AimPoint => default;
    public float AimX => AimPoint.X;

    /// <summary>Where its bar of hit points is drawn.</summary>
    public float BarTop => 172;

    public float SiegeX => FrontX;
    public bool Standing => Alive;
    public bool Open => OutStanding;
    [Unbuilt] public float EdgeX(float x) => 0;
    Vector2 ISiegeTarget.Mouth => AimPoint;
    [Unbuilt] public Vector2 HitPoint(Vector2 from) => default;
    [Unbuilt] public void Damage(float dmg, int side, Entity who) { }
    [Unbuilt] public void HitFx(Vector2 at, bool rocket, bool laser) { }
    public void SiegeOver() { }

    public bool MortarReady => OutStanding;

    /// <summary>Rockets come down on it from above only.</summary>
    public bool Struck(Vector2 from, Vector2 to, out Vector2 at)
    {
        at = to;
        return false;
    }

    [Unbuilt]
    public bool Claim(Vector2 target, out Vector2 at)
    {
        at = target;
        return false;
    }

    [Unbuilt] public void Blast(Vector2 at, float radius, float damage) { }
    [Unbuilt] public float Fog(Vector2 at) => 0;
    [Unbuilt] public bool FogBurst(Vector2 at, float dt) => false;

    /// <summary>Where a level shot at this height meets the ooze; not a number when it passes.</summary>
    [Unbuilt] public float CannonEntry(float y) => float.NaN;

    [Unbuilt]
    public bool CannonStruck(Vector2 from, Vector2 to, out Vector2 at)
    {
        at = to;
        return false;
    }

    [Unbuilt] public void CannonHit(Vector2 at, float damage) { }
}
