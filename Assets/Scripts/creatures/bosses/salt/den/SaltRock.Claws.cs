namespace Tarnwel;

// How the den defends itself against those who come near: it sends its claws under them in turn, and creatures out of its mouth.
public sealed partial class SaltRock
{
    /// <summary>Pixels behind the den's front edge, towards its inside, up to which a claw can stand.</summary>
    const float EDGE_REACH = 123;

    /// <summary>Half the width of a hero in pixels.</summary>
    const float HERO_HALF = 18;

    /// <summary>Pixels from the mouth's middle towards its rim within which creatures come up.</summary>
    const float PROWL_SPREAD = 8;

    /// <summary>Pixels from the prey, on the den's side, at which the second and the third claw in the queue wait.</summary>
    static readonly float[] WAIT_OFF = [18, 34];

    /// <summary>The claws' numbers, the one whose turn it is first.</summary>
    readonly List<int> queue = [];
    SaltClaw[] claws = [];

    /// <summary>Seconds since the claws' last strike ended, or since a claw was killed.</summary>
    float restT;

    /// <summary>Seconds until the next creature comes out of the mouth.</summary>
    float prowlT;

    bool AnyClawFights => Array.Exists(claws, static claw => Fights(claw));

    static bool Fights(SaltClaw claw) => claw.Lives() && claw.Alive;

    /// <summary>Returns the world x nearest to this one at which a claw can stand.</summary>
    public float Clamp(float x) => ToWorld(Math.Max(Math.Min(ToRight(x), EDGE_REACH), -Cfg.saltClawReach));

    public bool InReach(float x) => Math.Abs(Clamp(x) - x) < 0.5f;

    /// <summary>Puts a claw at the end of the queue, as it begins to strike.</summary>
    public void ClawStruck(SaltClaw c)
    {
        queue.Remove(c.Index);
        queue.Add(c.Index);
    }

    /// <summary>Called when a claw was killed: the others rest before the next strike.</summary>
    public void ClawDied() => restT = 0;

    /// <summary>Called when a claw was hit.</summary>
    public void Wounded() => Guard.Hit();

    void MakeClaws()
    {
        if (World.I.Alive() is not { } w) return;
        claws = new SaltClaw[SaltArm.Roots.Length];
        for (int i = 0; i < claws.Length; i++)
        {
            claws[i] = new SceneObject("SaltClaw", Object.Parent).Add<SaltClaw>();
            claws[i].Init(Side);
            claws[i].Setup(this, i, LeftSide);
            w.Enemies.Add(claws[i]);
            queue.Add(i);
        }
    }

    void LeadClaws(float dt)
    {
        if (!AnyClawFights) return;
        bool striking = Array.Exists(claws, static claw => Fights(claw) && claw.InStrike);
        restT = striking ? 0 : restT + dt;
        bool hasPrey = Prey(out float x), may = !striking && restT >= Cfg.saltClawRest;
        int place = 0;
        foreach (int i in queue)
        {
            if (!Fights(claws[i]) || claws[i].InStrike) continue;
            bool isHead = place == 0;
            float want = isHead ? x : Clamp(x - Out * WAIT_OFF[Math.Min(place, WAIT_OFF.Length) - 1]);
            claws[i].Order(hasPrey, want, isHead, may);
            place++;
        }
    }

    /// <summary>Finds the titan, hero (also a wreck) or gunner within the claws' reach that is nearest to the front edge.</summary>
    bool Prey(out float x)
    {
        float at = FrontX, best = float.PositiveInfinity;
        if (TitanBody.Nearest(FrontX) is { } titan) Weigh(titan.BodyX);
        foreach (var body in World.I.Heroes(inSight: false)) Weigh(body.X);
        foreach (var robot in World.I.Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Gunner) Weigh(robot.X);
        x = at;
        return float.IsFinite(best);

        void Weigh(float place)
        {
            if (InReach(place) && Math.Abs(place - FrontX) < best) (at, best) = (place, Math.Abs(place - FrontX));
        }
    }

    /// <summary>Lets creatures come out when a hero lingers near the mouth.</summary>
    public void Prowl(float dt, World w)
    {
        if (dead) return;
        var rifts = GameConfig.I.rifts;
        if (!HeroNearMouth(w, rifts.caveWatch))
        {
            prowlT = World.ProwlFirst;
            return;
        }
        if (!w.ProwlDue(ref prowlT, dt)) return;
        if (Bestiary.Of(BiomeAttribute.Value(rifts, "caveKind", Biomes.Current)) is not { } card) return;
        var creature = w.Hatch(card.Make(), Side);
        creature.X = Mouth.X + Out * Dice.Range(0, PROWL_SPREAD);
        creature.Emerge(dir: 0);
    }

    /// <param name="watch">Pixels in front of the mouth's rim up to which a hero is near. Behind the rim he always is.</param>
    bool HeroNearMouth(World w, float watch)
    {
        if (w.GameOver || !Mouth.Active) return false;
        return w.HeroBodyNear(Mouth.Rim, static hero => hero.IsWhole) is { } body &&
            (body.X - Mouth.Rim) * Side + HERO_HALF > -watch;
    }
}
