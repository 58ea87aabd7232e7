namespace Tarnwel;

// The interfaces through which others see the den: as a boss at the map's edge, and as a target once its ooze is out.
public sealed partial class SaltRock
{
    /// <summary>Pixels to each side of the mouth that must be in view for the den to count as seen.</summary>
    const float SEEN_HALF = 50;

    public bool Alive => !dead;

    /// <summary>Whether the ooze stands outside and can be hit.</summary>
    public bool OutStanding => outside.Standing && !dead;

    public Vector2 SeenSpan => new(Mouth.X - SEEN_HALF, Mouth.X + SEEN_HALF);

    public Vector2 AimPoint => outside.AimPoint;
    public float AimX => AimPoint.X;

    /// <summary>World y of the boss's bar of hit points.</summary>
    public float BarTop => 172;

    public float SiegeX => FrontX;

    /// <summary>Whether the den hasn't been beaten yet, even if the ooze is still inside.</summary>
    public bool Standing => Alive;

    /// <summary>Whether shots can hit it now.</summary>
    public bool Open => OutStanding;

    /// <summary>World x of the edge that faces the base. All besiegers come from there, so x doesn't count.</summary>
    public float EdgeX(float x) => OutStanding ? outside.NearEdge : FrontX;

    /// <summary>Where gunners aim: at the ooze, not at the den's own <see cref="Mouth"/>.</summary>
    Vector2 ISiegeTarget.Mouth => AimPoint;
    public Vector2 HitPoint(Vector2 from) => OutStanding ? outside.Entry(from) : AimPoint;
    public void SiegeOver() { }

    /// <summary>Takes a besieger's hit. It doesn't break the crust, and hurts only while none of that is left.</summary>
    public void Damage(float dmg, int side, Entity who)
    {
        if (!OutStanding) return;
        Guard.Hit();
        if (outside.Naked) Hurt(dmg, GameStats.Who(who));
    }

    public void HitFx(Vector2 at, bool rocket, bool laser)
    {
        if (OutStanding) outside.Shot(at, rocket, laser);
    }

    public bool MortarReady => OutStanding;

    /// <summary>Always false: rockets hit the ooze only from above.</summary>
    public bool Struck(Vector2 from, Vector2 to, out Vector2 at)
    {
        at = to;
        return false;
    }

    /// <summary>Books a place on the ooze, "at", for a rocket that is fired at a point; false if no ooze is there.</summary>
    public bool Claim(Vector2 target, out Vector2 at) => outside.Claim(target, out at);

    /// <summary>Takes the blast of a titan's rocket. LAST_BY is the statistics' name for these rockets.</summary>
    public void Blast(Vector2 at, float radius, float damage)
    {
        if (dead || !outside.Blast(at, out bool flesh)) return;
        Guard.Hit();
        if (flesh) Hurt(damage, LAST_BY);
    }

    /// <summary>How thick the ooze's fog is at a place: 0 for none, 1.2 at most.</summary>
    public float Fog(Vector2 at) => dead ? 0 : outside.FogAt(at);

    /// <summary>
    /// Decides by the dice whether a rocket or a cannon's bolt that is here in this frame bursts in the fog, and shows the burst.
    /// </summary>
    public bool FogBurst(Vector2 at, float dt) => !dead && outside.FogBurst(at, dt);

    /// <summary>World x at which a level shot at height y hits the ooze; NaN if it misses.</summary>
    public float CannonEntry(float y) => OutStanding ? outside.EntryX(y) : float.NaN;

    public bool CannonStruck(Vector2 from, Vector2 to, out Vector2 at)
    {
        at = to;
        return OutStanding && outside.Hits(from, to, out at);
    }

    public void CannonHit(Vector2 at, float damage)
    {
        if (dead) return;
        Guard.Hit();
        if (outside.Blast(at, out bool flesh) && flesh) Hurt(damage, GameStats.Who(who: null, titan: true, gun: "cannon"));
    }
}
