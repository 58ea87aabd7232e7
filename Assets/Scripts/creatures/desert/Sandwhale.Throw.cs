namespace Tarnwel;

// Whom a sandwhale throws at, and the throw.
public sealed partial class Sandwhale
{
    /// <summary>Frames of the throw's sheet in which the tail gathers its sand, and lets it go.</summary>
    internal const int DIG_FRAME = 3, RELEASE_FRAME = 21;

    /// <summary>Minimum seconds of a throw.</summary>
    const float LEAST_THROW = 0.3f;

    /// <summary>Pixels from the whale's place to the tail's tip, where the lump leaves it, while the whale looks to the right.</summary>
    internal static readonly Vector2 TIP = new(-77.5f, 86);

    /// <summary>Whether in this throw the tail has dug in, and the lump has left it.</summary>
    bool dug, released;

    /// <summary>Whom the whale throws at: a hero or robot is prey, a war machine is titan. At most one of them is set.</summary>
    Entity prey;
    ITitanBody titan;

    static float ThrowTime => Math.Max(LEAST_THROW, Cfg.sandwhaleThrowTime);
    int ThrowFrame => (int)(T / ThrowTime * throwSheet.Length);

    bool HasTarget => prey.Lives() || titan.Lives();

    /// <summary>World x of the target; without one, the whale's own.</summary>
    float TargetX => prey.Lives() ? prey.X : titan.Lives() ? titan.BodyX : X;

    /// <summary>Chooses whom to throw at: the nearest of the heroes in sight, the robots and the titans (war machines).</summary>
    void Pick(World w)
    {
        (prey, titan) = (w.HeroInSightNear(X), null);
        chaseBot = w.NearestRobot(X, PreyDistance, chaseBot);
        if (chaseBot != null) prey = chaseBot;
        if (TitanBody.Nearest(X) is { } near && Math.Abs(near.BodyX - X) < PreyDistance) (prey, titan) = (null, near);
    }

    float PreyDistance => prey == null ? float.PositiveInfinity : Math.Abs(prey.X - X);

    void BeginThrow()
    {
        (act, T, dug, released) = (Act.Throw, 0, false, false);
        facing = TargetX > X ? 1 : -1;
    }

    /// <summary>Goes on with a throw for one frame, even if the whale flees by now. Returns false when there is none.</summary>
    bool Throw(float dt, World w)
    {
        if (act != Act.Throw) return false;
        Drift(wantVx: 0, wantVy: 0, 2 * Accel, dt);
        if (!dug && ThrowFrame >= DIG_FRAME)
        {
            dug = true;
            Sfx.From(this, "sandwhale_dig", X);
        }
        if (!released && ThrowFrame >= RELEASE_FRAME) Release(w);
        if (T >= ThrowTime) (act, T, cool) = (Act.Fly, 0, Cfg.sandwhaleCooldown);
        return true;
    }

    /// <summary>Breaks off the throw when an energy dome drives the creature out, or an aurora holds it.</summary>
    protected override void Evicted(float dt)
    {
        if (act != Act.Throw) return;
        (act, T, cool) = (Act.Fly, 0, Cfg.sandwhaleCooldown);
        Sfx.Cut(this, "sandwhale_dig");
    }

    protected override void OnGone() => Sfx.Cut(this, "sandwhale_dig");

    /// <summary>Lets the lump fly at the target that is best now: it may have changed since the throw began.</summary>
    void Release(World w)
    {
        released = true;
        Pick(w);
        float aimX = prey is Robot { Hp: > 0 } robot ? robot.HeadCenter.X : TargetX;
        var from = new Vector2(X + TIP.X * facing, y + TIP.Y);
        new SceneObject("SandShell", w.Stage).Add<SandShell>().Init(from, aimX, HitDamage, Theft, owner: null, fromGround: false);
        Sfx.At("sandwhale_throw", from.X);
    }
}
