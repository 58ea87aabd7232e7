namespace Tarnwel;

// How near a creature strikes, which wall it finds ahead, and the common attacks on the dome and the titan.
public abstract partial class Enemy
{
    /// <summary>
    /// Pixels from the edge of a player's body to a creature's middle, or to its <see cref="Bulk"/>, at which it can strike him.
    /// </summary>
    const float HERO_MARGIN = 5;

    /// <summary>Pixels behind a wall's middle up to which the wall still counts as ahead.</summary>
    const float WALL_PAST = 3;

    /// <summary>
    /// Pixels from the tree's middle: where creatures that leap strike the dome's glass, and from where others stand and bite it.
    /// </summary>
    protected const float DOME_TOUCH = 100, DOME_BITE = 106;

    /// <summary>Pixels from a titan's middle to the front of a flyer that touches him; TITAN_HALF for all others.</summary>
    const float TITAN_TOUCH_AIR = 70;

    /// <summary>Pixels by which a titan may be out of touch and is still bitten by a creature that doesn't leap.</summary>
    const float TITAN_SLACK = 2;

    /// <summary>Pixels from the nearest player within which a blow shakes the views.</summary>
    const float SHAKE_RANGE = 400;

    /// <summary>
    /// Pixels by which a full blow close by shakes the view, for a <see cref="ShakeWeight"/> of 1, and its seconds.
    /// </summary>
    const float SHAKE_AMP = 3.5f, SHAKE_TIME = 0.38f;

    /// <summary>Seconds until the next standing bite: into the dome, and into the titan.</summary>
    float domeT, titanT;

    /// <summary>The titan that the creature leaps at.</summary>
    ITitanBody titan;

    /// <summary>Pixels from its own middle to a player's at which the creature strikes.</summary>
    /// <param name="radius">The least that its kind of strike reaches, however slim the creature is.</param>
    protected float HeroReach(float radius) => Math.Max(radius, Bulk + HERO_HALF + HERO_MARGIN);

    /// <summary>Pixels from a wall's middle to the creature's own at which it stops in front of the wall.</summary>
    public float WallStop => Front + Wall.HALF_W + Cfg.wallGap;

    /// <summary>The next standing wall on the way to the base, if it is near enough to attack.</summary>
    protected Wall WallAhead(World w) => WallWithin(w, WallStop + LeapLen + LEAP_APPROACH, dir: -1);

    /// <summary>The nearest standing wall on the creature's side of the map; null if none is in reach.</summary>
    /// <param name="dir">Where to look: −1 for towards the base, 1 for outwards.</param>
    protected Wall WallWithin(World w, float reach, int dir)
    {
        Wall ahead = null;
        float best = reach;
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || !wall.Solid || wall.Side != Side) continue;
            float d = dir * Side * (wall.X - X);
            if (d < -WALL_PAST || d >= best) continue;
            ahead = wall;
            best = d;
        }
        return ahead;
    }

    /// <summary>Attacks the dome if it is in reach; returns true while the dome keeps the creature busy.</summary>
    bool BiteDome(float dt, World w)
    {
        if (!BitesDome || OwnDomeAttack || State == St.Flee) return false;
        var tree = w.Tree;
        if (!tree.Lives() || !tree.DomeStandsUp) return false;
        if (LeapsToStrike) return LeapAt(dt, tree.X, DOME_TOUCH, static (me, glass) => me.StrikeDome((TreeCore)glass), tree);

        float off = X - tree.X;
        if (Math.Abs(off) > DOME_BITE) return false;
        int away = Maths.Side(off);
        bool under = Math.Abs(off) < DOME_TOUCH;
        FaceTo(under ? away : -away);
        if (under)
        {
            // Whoever stood under the dome when it was built walks out of it, but no farther than it can bite.
            Evicted(dt);
            MoveX(away * Math.Min(speed * dt, DOME_BITE - DOME_TOUCH));
            return true;
        }
        domeT -= dt;
        if (domeT > 0 || Leaping) return true;
        domeT = Cfg.attackInterval;
        Swing(tree.X);
        ShakeHit(1);
        tree.HitDome(HitDamage);
        return true;
    }

    void StrikeDome(TreeCore tree)
    {
        StrikePose();
        ShakeHit(1);
        if (tree.DomeStandsUp) tree.HitDome(HitDamage);
        // Whoever stood under the dome when it was built springs out of it.
        if (Math.Abs(leapLand - tree.X) < DOME_TOUCH) leapLand = tree.X + Maths.Side(X - tree.X) * (DOME_TOUCH + LeapLen);
    }

    /// <summary>Attacks a titan within reach; returns whether the creature is busy with that.</summary>
    bool BiteTitan(float dt)
    {
        if (!BitesTitan || State == St.Flee || TitanBody.Nearest(X) is not { } near) return false;
        float touch = (Flies ? TITAN_TOUCH_AIR : TITAN_HALF) + Front + Bulk;
        if (LeapsToStrike)
        {
            if (!Leaping) titan = near;
            // A titan walks through walls, and a creature that follows him would get through as well.
            bool far = !Leaping && Math.Abs(near.BodyX - X) > touch + LeapLen + LEAP_SLACK;
            if (far && !Flies && World.I.BlockingWall(this) is { } wall && (near.BodyX < wall.X) != (X < wall.X)) return false;
            return LeapAt(dt, near.BodyX, touch, static (me, _) => me.StrikeTitan());
        }
        if (Math.Abs(X - near.BodyX) > touch + TITAN_SLACK) return false;
        titanT -= dt;
        if (titanT > 0 || Leaping) return true;
        titanT = Cfg.attackInterval;
        Swing(near.BodyX);
        ShakeHit(0.5f);
        near.BodyHit(HitDamage);
        return true;
    }

    void StrikeTitan()
    {
        StrikePose();
        ShakeHit(0.5f);
        if (titan.Lives() && titan.BodyAlive) titan.BodyHit(HitDamage);
    }

    /// <summary>Shakes the views near the creature, the less the farther away the nearest player is.</summary>
    /// <param name="k">Strength of the blow; 1 for a full one.</param>
    protected void ShakeHit(float k)
    {
        if (!World.I.Lives() || ShakeWeight <= 0 || World.I.PlayerNear(X) is not { } player) return;
        float d = Math.Abs(player.X - X);
        if (d < SHAKE_RANGE) World.I.Shake((1 - d / SHAKE_RANGE) * ShakeWeight * SHAKE_AMP * k, SHAKE_TIME, X, swell: false);
    }
}
