namespace Tarnwel;

// What the arm does where it lands, and the leeches that its blows have woken.
public partial class RiftBoss
{
    /// <summary>Seconds for which the cameras shake.</summary>
    const float SLAM_SHAKE_T = 0.7f;

    /// <summary>Pixels per second by which a struck walker is pushed back.</summary>
    const float KNOCK = 150;

    /// <summary>Shake, hop and push of a sweep, as multiples of those of a slam.</summary>
    const float SWEEP_SHAKE = 0.6f, SWEEP_HOP = 0.5f, SWEEP_PUSH = 1.7f;

    /// <summary>Whether the arm has hit the ground since the world was built. It isn't saved.</summary>
    bool struck;

    /// <summary>Seconds until the next leech comes out.</summary>
    float prowlT;

    /// <summary>World x of the middle of the ground that the arm strikes.</summary>
    float ImpactX => WorldX((SLAM_D0 + SLAM_D1) / 2);

    /// <summary>Called when the arm hits the ground: with a slam from above, or with a sweep.</summary>
    void Impact(bool sweep)
    {
        var w = World.I;
        Sfx.At("rift_slam", ImpactX);
        struck = true;
        hitsLeft--;
        pose.CopyTo(hitPose, 0);
        ShakeViews(w, Cfg.riftSlamShake * (sweep ? SWEEP_SHAKE : 1));
        float hop = Cfg.riftSlamHop * (sweep ? SWEEP_HOP : 1), push = sweep ? SWEEP_PUSH : 1;
        GroundJolt.Hit(ImpactX, hop, Cfg.riftSlamReach, push: Cfg.riftSlamPush * push, heroPush: Cfg.riftSlamKnock * push,
            dir: -side);
        Rubble(few: sweep);
        RaiseDust();
        StrikePlayers(w);
        Crush(w);
    }

    /// <summary>Shakes each view the more, the nearer its middle is to the ground that the arm has struck.</summary>
    void ShakeViews(World w, float strength) => w.ShakeEach(SLAM_SHAKE_T, view =>
    {
        float d = Along(view.Object.Position.X), outside = Math.Max(0, Math.Max(SLAM_D0 - d, d - SLAM_D1));
        float near = 1 - Math.Min(1, outside / Math.Max(Cfg.riftSlamShakeFade, 1));
        return near * near * strength;
    });

    void StrikePlayers(World w)
    {
        // A hit may call Heroes again, which refills this very list, without a player whom the blow has killed.
        foreach (var body in w.Heroes(inSight: false).ToArray())
            if (InSlam(body.X, HERO_HALF) && body.HitByEnemy(Cfg.riftTheft)) body.Knock(-side * KNOCK);
        if (TitanField.Living is not { } titan || !InSlam(titan.X, TITAN_HALF)) return;
        titan.Hit(Cfg.riftTitanDamage);
        titan.Shove(-side * Cfg.riftTitanKnock);
    }

    /// <summary>Throws the wrecks that lie under the arm, and breaks the robots.</summary>
    void Crush(World w)
    {
        foreach (var wreck in w.Wrecks)
            if (wreck.Lives() && InSlam(wreck.X, Wreck.HalfFor(wreck.Job)))
                wreck.Toss(-side * Cfg.riftWreckToss, Cfg.riftWreckHop, Cfg.riftWreckFall);
        for (int i = w.Robots.Count - 1; i >= 0; i--)
            if (w.Robots[i].Alive() is { Hp: > 0 } robot && InSlam(robot.X, ROBOT_HALF)) robot.Claw(robot.Hp);
    }

    /// <summary>Sends leeches out one by one while a hero is near, but none before the arm's first blow.</summary>
    void Prowl(float dt, World w, PlayerBody hero)
    {
        // Pixels into the rock between which leeches come out.
        const float FROM_D = 120, TO_D = 142;
        bool heroNear = hero.Lives() && hero.IsWhole && Along(hero.X) + HERO_HALF > -Cfg.riftWatch;
        if (!struck || w.GameOver || !heroNear)
        {
            prowlT = World.ProwlFirst;
            return;
        }
        if (!w.ProwlDue(ref prowlT, dt)) return;
        var leech = new SceneObject("Leech", w.Stage).Add<Leech>();
        leech.Init(side);
        leech.X = Maths.Round(WorldX(Dice.Range(FROM_D, TO_D)));
        w.Enemies.Add(leech);
        leech.Emerge(dir: 0);
    }
}
