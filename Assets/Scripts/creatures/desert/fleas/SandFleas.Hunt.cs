namespace Tarnwel;

// The hunt: under the sand until the prey is in reach, up, one lunge each, and down again.
public sealed partial class SandFleas
{
    /// <summary>Pixels per second of a lunge: its speed upwards, and its highest speed forwards.</summary>
    const float LUNGE_UP = 72, LUNGE_SPEED_MAX = 190;

    /// <summary>Pixels per second at which a flea is thrown off again: backwards and upwards.</summary>
    const float RECOIL_BACK = 46, RECOIL_UP = 62;

    /// <summary>Seconds in which a lunge covers its way: a little longer than it rises.</summary>
    const float LUNGE_TIME = 1.1f * LUNGE_UP / GRAVITY;

    /// <summary>Pixels by which a flea sinks into its prey's outline, and pixels of the shortest lunge.</summary>
    const float BITE_DEPTH = 6, LEAST_LUNGE = 4;

    /// <summary>Half the width in pixels of what a flea leaps for in the middle of the dome, far behind the glass.</summary>
    const float DOME_HALF = 10;

    /// <summary>Share of a lunge's length within which the swarm's front has the prey in reach.</summary>
    const float REACH = 0.7f;

    /// <summary>Seconds for which the swarm stays up for a flea that still waits to lunge.</summary>
    const float SURFACE_MAX = 3;

    /// <summary>
    /// close: the prey is in reach, and the row tightens. lurk: the prey is out of reach, and the fleas stay down.
    /// </summary>
    bool close, lurk;

    /// <summary>Seconds for which some fleas have been up.</summary>
    float upT;

    void Hunt(float dt, World w, Quarry prey, int dir, float pace)
    {
        // Measured from the foremost living flea, or a swarm with only its rear left would stop short of its lunge for ever.
        float edge = prey.X - prey.Half * dir, nose = Nose(dir);
        bool near = Math.Abs(prey.X - X) < prey.Half + nose || Math.Abs(edge - (X + nose * dir)) < Cfg.sandFleaLunge * REACH;
        bool reach = near && WallBetween(w, X, prey.X) == null;
        bool walking = false, busy = false, inRange = false;
        foreach (var flea in fleas)
        {
            if (flea.Alive) Attack(flea, prey, w);
            if (!flea.Alive) continue;
            if (flea.Act is Act.Walk or Act.Under) flea.Dir = dir;
            else busy = true;
            if (flea.Act != Act.Walk) continue;
            walking = true;
            if (!reach || flea.Struck || Math.Abs(edge - WorldX(flea)) >= Cfg.sandFleaLunge) continue;
            inRange = true;
            if (flea.Cool <= 0) Crouch(flea, prey, dir);
        }
        (lurk, close) = (!reach, reach && (walking || busy));
        upT = walking || busy ? upT + dt : 0;
        // Those that are up have lunged, or can't: they go down again, all together.
        if (walking && !busy && !(inRange && upT <= SURFACE_MAX))
        {
            DiveAll();
            upT = 0;
        }
        WallDives(w);
        int way = StuckUnderWall(prey);
        if (way != 0 || !reach) MoveX((way != 0 ? way : dir) * pace * dt);
    }

    void Attack(Flea flea, Quarry prey, World w)
    {
        if (flea is { Act: Act.Crouch, T: >= CROUCH_TIME }) Lunge(flea, prey);
        else if (flea is { Act: Act.Air, Biting: true }) TryBite(flea, prey, w);
    }

    void Crouch(Flea flea, Quarry prey, int dir)
    {
        flea.Begin(Act.Crouch);
        float gap = prey.X - WorldX(flea);
        flea.Dir = Math.Abs(gap) > 2 ? Maths.Side(gap) : dir;
    }

    /// <summary>Returns the pixels to the place that the flea bites; above 0 to the right.</summary>
    float ToBite(Flea flea, Quarry prey) => prey.X - Math.Max(0, prey.Half - BITE_DEPTH) * flea.Dir - WorldX(flea);

    void Lunge(Flea flea, Quarry prey)
    {
        float way = Math.Max(LEAST_LUNGE, Math.Abs(ToBite(flea, prey)));
        (flea.Y, flea.Vy, flea.Air) = (0.5f, LUNGE_UP, Math.Min(way / LUNGE_TIME, LUNGE_SPEED_MAX) * flea.Dir);
        (flea.Struck, flea.Biting) = (true, prey.Who != null);
        flea.Begin(Act.Air);
        Sfx.At("sandflea_hop", WorldX(flea));
    }

    void TryBite(Flea flea, Quarry prey, World w)
    {
        if (ToBite(flea, prey) * flea.Dir > 0) return;
        if (prey.Titan is { } titan) titan.BodyHit(HitDamage);
        else if (prey.Body is PlayerBody hero) hero.HitByEnemy(Theft);
        else if (prey.Body is Robot robot && robot.Lives())
        {
            w.Sparks(new(WorldX(flea), 6));
            robot.Damage(HitDamage);
        }
        Recoil(flea);

        // Number of the bite on which a flea dies; 0 if biting never kills it.
        int last = Maths.RoundInt(Cfg.sandFleaBitesLeft);
        if (++flea.Bites >= last && last > 0) Kill(flea, squash: 0);
    }

    static void Recoil(Flea flea)
    {
        (flea.Biting, flea.Y, flea.Vy, flea.Air) = (false, Math.Max(flea.Y, 1), RECOIL_UP, -flea.Dir * RECOIL_BACK);
        flea.Begin(Act.Recoil);
        flea.Cool = Cfg.sandFleaRecover * (1 + Dice.Range(0f, 0.5f));
    }

    /// <summary>Lets the nearest flea leap at the dome. Whatever the swarm's size, the dome loses as much as by one bite.</summary>
    protected override void Swing(float targetX)
    {
        Flea nearest = null;
        foreach (var flea in fleas)
            if (flea.Walks && (nearest == null || Math.Abs(targetX - WorldX(flea)) < Math.Abs(targetX - WorldX(nearest))))
                nearest = flea;
        if (nearest == null) return;
        nearest.Dir = targetX >= WorldX(nearest) ? 1 : -1;
        Lunge(nearest, new(targetX, DOME_HALF));
    }
}
