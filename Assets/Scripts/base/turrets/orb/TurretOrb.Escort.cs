namespace Tarnwel;

// An orb follows its hero until it meets a finished mast. If there is none yet when it comes to the base, it waits above that.
public partial class TurretOrb
{
    /// <summary>Pixels behind the hero at which the orb flies.</summary>
    const float TRAIL = 34;

    /// <summary>Pixels from the hero, and from the orb, within which a turret's mast attracts the orb.</summary>
    const float MAST_FROM_HERO = 120, MAST_FROM_ORB = 160;

    /// <summary>The hero that the orb follows.</summary>
    Protagonist lord;

    /// <summary>Side of the hero that the orb keeps to: −1 left, 1 right, between them while it changes over.</summary>
    float trailSide = 1;

    /// <summary>X of the hero in the last frame in which the orb flew after one; 0 before the first.</summary>
    float heroX;

    /// <summary>Whether x lies near the base. The stand for turrets (the yard) has no base.</summary>
    static bool AtHome(float x) =>
        World.I.Alive() is { TurretYardOpen: false } w && !World.IsSandbox && w.Hq.Lives() && Math.Abs(x - w.Hq.X) < Cfg.orbHome;

    /// <summary>Whether any turret has a finished mast that no other orb has taken.</summary>
    bool AnyMast => NearestMast(X) != null;

    /// <summary>Whether the orb may sit on a turret: its mast is built, and no other orb has it.</summary>
    bool Takes(Turret t) => t.Lives() && t.MastDone && (t.Orb == null || t.Orb == this);
    Turret MastNear(Protagonist hero) => NearestMast(hero.X, MAST_FROM_HERO, MAST_FROM_ORB);

    /// <summary>The turret on which the orb is to sit: its own, or else the nearest that it may take; null for none.</summary>
    Turret SeatFor() => Takes(Owner) ? Owner : NearestMast(X);

    /// <summary>Returns the turret nearest to x that the orb may take; null for none.</summary>
    /// <param name="within">Pixels from x, and "fromOrb" from the orb, at which a turret is too far off.</param>
    Turret NearestMast(float x, float within = float.MaxValue, float fromOrb = float.MaxValue)
    {
        Turret nearest = null;
        foreach (var t in World.I.Turrets)
            if (Takes(t) && Math.Abs(t.X - x) < within && Math.Abs(t.X - X) < fromOrb) (nearest, within) = (t, Math.Abs(t.X - x));
        return nearest;
    }

    void Escort(float dt)
    {
        // While its hero lies wrecked or is up in space, his partner can lead the orb.
        if (!World.I.Walkers(all: true).Contains(lord) || World.InOrbit(lord.SeatNo)) lord = World.I.ProtagonistNear(X) ?? lord;
        if (lord.Alive() is not { } hero) return;
        if (AtHome(X) && !AnyMast) State = Phase.Home;
        else if (MastNear(hero) is { } mast) GoToSeat(mast);
        else FlyAfter(hero, dt);
    }

    void FlyAfter(Protagonist hero, float dt)
    {
        // Speed of trailSide per second as the orb changes to the other side of the hero.
        const float SWAP_PACE = 1.4f;
        if (hero.Vx != 0) trailSide = Maths.Toward(trailSide, -Maths.Side(hero.Vx), SWAP_PACE * dt);
        float x = hero.X + trailSide * TRAIL, carry = Carry(hero, dt);
        if (!EnergyDome.LeadsOut(x, at: flyPos.X, ORB_MID) && EnergyDome.Blocks(x, at: flyPos.X, ORB_MID, out float rim))
            (x, carry) = (rim, 0);
        Follow(new(x, Cfg.orbFly), dt, rush: 1, carry);
        LookAt(hero.Pos, dt);
    }

    /// <summary>Returns the speed that the orb takes over from a hero who drives away from it.</summary>
    float Carry(Protagonist hero, float dt)
    {
        float moved = dt > 0 ? (hero.X - heroX) / dt : 0;
        heroX = hero.X;
        if (moved * hero.Vx <= 0) return 0;
        int way = Maths.Side(moved);
        float ahead = Maths.Clamp01((hero.X - flyPos.X) * way / TRAIL);
        return way * Math.Min(Math.Abs(moved), Math.Abs(hero.Vx)) * ahead * Cfg.orbCarry;
    }

    /// <summary>Swings to and fro above the base until a mast is finished and a hero can be followed.</summary>
    void Linger(float dt)
    {
        // Pixels to each side of the base, and radians per second of the swing.
        const float SWING = 90, PACE = 0.35f;
        // Share of the usual height.
        const float LOWER = 0.8f;
        var w = World.I;
        Follow(new(w.HomeX + SWING * Maths.Sin(PACE * WorldTime.Now), LOWER * Cfg.orbFly), dt, rush: 1, carry: 0);
        if (w.ProtagonistNear(X) is { } nearest) LookAt(nearest.Pos, dt);
        if (!AnyMast) return;
        foreach (var hero in w.Walkers())
        {
            if (!AtHome(hero.X) && Math.Abs(hero.X - X) >= Cfg.orbHome) continue;
            (lord, State) = (hero, Phase.Escort);
            return;
        }
    }
}
