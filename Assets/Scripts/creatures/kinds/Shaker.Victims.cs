namespace Tarnwel;

// Whom a shaker holds, and the heads of killed robots on its back.
public sealed partial class Shaker
{
    /// <summary>Pixels from the shaker's foot point to its victim: up, and ahead to where the painted beak is.</summary>
    const float LIFT = 14, HELD_X = 22;

    /// <summary>How many times slower a walker is shaken than a robot.</summary>
    const float HERO_SHAKE_SLOW = 2;

    /// <summary>Number of shakes after which a walker is let go.</summary>
    const int HERO_SHAKES = 2;

    /// <summary>Where the heads hang, on the painted spikes: in pixels from the feet of a shaker that faces right.</summary>
    static readonly Vector2[] TROPHY_AT = [new(-11, 30), new(-7, 19)];

    /// <summary>Pixels of a head's flight to the back: the height of its arc, and the height from which it starts.</summary>
    const float TROPHY_ARC = 10, TROPHY_FROM = 24;

    /// <summary>The robot, or the walker, that hangs in the shaker's jaws; null for none.</summary>
    Robot prey;
    Protagonist hero;

    /// <summary>Shakes since the walker was seized.</summary>
    int heroShakes;

    /// <summary>Seconds until the next shake.</summary>
    float shakeT;

    readonly List<SpriteRenderer> hung = [];

    /// <summary>The head that is on its way to the back, and where it came from. Null for none.</summary>
    SpriteRenderer flying;
    Vector2 flyFrom;

    bool Holds => prey is not null || hero is not null;

    /// <summary>
    /// Whether the walker can't be held, because creatures can't hit it or a scene moves it. They can't hit one that its pilot
    /// has left on foot.
    /// </summary>
    static bool Untouchable(Protagonist walker) => !walker.Exposed || walker.InCutscene;

    /// <summary>Whether another shaker has the robot in its jaws.</summary>
    bool Taken(World w, Robot robot) => w.Enemies.Exists(e => e is Shaker other && other != this && other.prey == robot);

    void Grab(Robot robot)
    {
        prey = robot;
        robot.Grabbed = true;
        shakeT = Cfg.shakeInterval;
        Seize(robot);
    }

    void Grab(Protagonist walker)
    {
        hero = walker;
        walker.Vx = 0;
        walker.Grabbed = true;
        heroShakes = 0;
        shakeT = HERO_SHAKE_SLOW * Cfg.shakeInterval;
        Seize(walker);
    }

    /// <summary>Turns to the victim, which hangs in front of the shaker from now on.</summary>
    void Seize(Entity victim)
    {
        FaceMove(victim.X - X);
        Play("shake", SHAKE_LOOP);
    }

    /// <summary>
    /// Lifts the victim in front of the shaker, but never over water or off the map: whoever was dropped in a strait could leave it
    /// on the far side, and never came home.
    /// </summary>
    void Hold(Entity victim)
    {
        float now = WorldTime.Now, x = World.I.ClampToStage(X + facing * HELD_X + 2.5f * Maths.Sin(31 * now));
        x = Water.Hold(victim.X, x, flies: false, Water.ROBOT_SHORE_KEEP);
        victim.Object.Position = new(x, LIFT + 1.5f * Maths.Sin(22 * now));
    }

    void ShakeRobot(float dt, World w)
    {
        if (!prey.Lives())
        {
            prey = null;
            StopAct();
            return;
        }
        Hold(prey);
        shakeT -= dt;
        if (shakeT > 0) return;
        shakeT = Cfg.shakeInterval;
        w.Sparks(prey.Pos + new Vector2(0, 16));
        Sfx.At("shaker_shake", X);
        prey.Damage(HitDamage);
        if (!prey.Lives() || prey.Hp <= 0) TakeTrophy();
    }

    void ShakeHero(float dt)
    {
        if (!hero.Lives())
        {
            hero = null;
            StopAct();
            return;
        }
        if (hero.IsWhole && !Untouchable(hero))
        {
            Hold(hero);
            shakeT -= dt;
            if (shakeT > 0) return;
            shakeT = HERO_SHAKE_SLOW * Cfg.shakeInterval;
            hero.Shaken(Theft);
            Sfx.At("shaker_shake", X);
            if (++heroShakes < HERO_SHAKES) return;
        }
        LetGo();
        StopAct();
        // If all caves of its side have fallen it can't flee, and would seize him again at once.
        AttackDone();
        Flee();
    }

    /// <summary>Lets go of the victim, which stands on the ground again.</summary>
    void LetGo()
    {
        if (prey.Lives()) (prey.Grabbed, prey.Object.Position) = (false, new(prey.X, 0));
        if (hero.Lives()) (hero.Grabbed, hero.Object.Position) = (false, new(hero.X, 0));
        (prey, hero) = (null, null);
    }

    void TakeTrophy()
    {
        if (hung.Count < TROPHY_AT.Length && prey is not null)
        {
            flyFrom = new(prey.X - X, TROPHY_FROM);
            flying = Object.AddSprite("trophy", World.LitMaterial, Band + L_MAIN + 1, Tex.One(prey.HeadSheet), flyFrom);
        }
        prey = null;
        Play("trophy", TROPHY_ANIM);
    }

    void HangTrophy()
    {
        if (flying is null) return;
        hung.Add(flying);
        flying = null;
    }

    protected override void Animate(float dt)
    {
        base.Animate(dt);
        for (int i = 0; i < hung.Count; i++) Wear(hung[i], TROPHY_AT[i] * new Vector2(facing, 1));
        if (flying is null) return;
        float k = Acting ? ActK : 1;
        var back = TROPHY_AT[Math.Min(hung.Count, TROPHY_AT.Length - 1)] * new Vector2(facing, 1);
        Wear(flying, Maths.Lerp(flyFrom, back, k) + new Vector2(0, TROPHY_ARC * Maths.Sin(k * Maths.PI)));
    }

    /// <summary>Places a head, which looks back.</summary>
    void Wear(SpriteRenderer trophy, Vector2 at)
    {
        trophy.Object.LocalPosition = at;
        trophy.FlipX = facing > 0;
    }
}
