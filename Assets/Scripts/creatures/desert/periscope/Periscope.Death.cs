namespace Tarnwel;

// The ways in which a periscope goes: home at dawn, into the deep, or without its eye.
public sealed partial class Periscope
{
    /// <summary>
    /// Share of its death after which the eye pops off, and pixels above the ground at which it sits then. Both are those of the
    /// painted death (Popped in the art tool's PeriscopeActs): frame 9 of 16.
    /// </summary>
    const float POP_AT = 0.5625f, POP_Y = 76;

    /// <summary>Number of scraps that fly off the head and off the stalk.</summary>
    const int HEAD_GORE = 46, STALK_GORE = 18;

    /// <summary>Colours of the scraps.</summary>
    static readonly Color CRIMSON = new Color32(164, 52, 124), CRIMSON_DARK = new Color32(116, 32, 88),
        CRIMSON_LIGHT = new Color32(208, 86, 164);

    /// <summary>What a save holds in place of its parts when the periscope is leaving for good.</summary>
    const string LEAVING = "leaving";

    /// <summary>Whether the periscope is killed, has cried out, has lost its eye, and goes down for good.</summary>
    bool beaten, voiced, popped, sinking;

    /// <summary>Whether the periscope was sent home when it had no cave left to go to.</summary>
    bool vanish;

    /// <summary>
    /// Tells the save that the periscope is leaving for good: each morning is saved just after the creatures were sent home,
    /// while this one still has to go down.
    /// </summary>
    public override string PartsKey => vanish ? LEAVING : "";
    public override void ForceParts(string key) => vanish = key == LEAVING;

    public override string DeathSound => voiced ? "" : "periscope_death";

    /// <summary>Kills the periscope. While its eye is under the sand there is no death to show: it only sinks.</summary>
    public override void Perish()
    {
        if (beaten) return;
        beaten = true;
        if (act is Act.Crawl or Act.Charge) Escape();
        else Begin(Act.Death);
    }

    /// <summary>
    /// Sends the periscope home if it has ever gone to its post for a raid; without a home it vanishes. One that never went there
    /// stays, unless the settings make its kind afraid of the sun.
    /// </summary>
    public override void Dawn()
    {
        if (duty == NO_DUTY) base.Dawn();
        else if (World.I.Lives() && !FindHome(World.I)) vanish = true;
        else Flee();
    }

    protected override void FleeStep(float dt, World w)
    {
        if (Watching) Begin(Act.Hide);
        else if (act == Act.Marvel) Begin(Act.MarvelOut);
        if (sinking || act is not (Act.Crawl or Act.Charge)) return;
        if (act == Act.Charge) Begin(Act.Crawl);
        GlideOn(FleeDir(w), speed * Cfg.fleeMultiplier, dt);
    }

    /// <summary>Lets the periscope vanish: first the eye goes down, then the body. Returns true while it does.</summary>
    bool Leave()
    {
        if (!vanish) return false;
        if (Watching || act is Act.Charge or Act.Marvel) Begin(Act.Hide);
        else if (act == Act.Crawl) Escape();
        return true;
    }

    /// <summary>Lets the body, dead or alive, sink into the ground for good.</summary>
    void Escape()
    {
        Begin(Act.Crawl);
        sinking = blob.Sinking = true;
    }

    /// <summary>Throws the eye off the stalk, with scraps.</summary>
    void Pop()
    {
        popped = true;
        PeriscopeEye.Launch(World.I.Stage, new(X, POP_Y), dir);
        Sfx.At("periscope_pop", X);
        for (int i = 0; i < HEAD_GORE; i++)
        {
            var color = SharedRandom.Chance(0.5f) ? CRIMSON : SharedRandom.Chance(0.5f) ? CRIMSON_DARK : CRIMSON_LIGHT;
            var vel = SharedRandom.OnCircle * Vary(30, 120) + new Vector2(0, 30);
            ThrowGore(new Vector2(X, 70) + 2 * SharedRandom.InCircle, vel, Vary(0.8f, 2.2f), color,
                SharedRandom.Chance(0.3f) ? 2 : 1);
        }
        for (int i = 0; i < STALK_GORE; i++)
        {
            var color = SharedRandom.Chance(0.5f) ? CRIMSON : CRIMSON_DARK;
            ThrowGore(new(X + Vary(-2, 2), Vary(4, 68)), new(Vary(-70, 70), Vary(0, 50)), Vary(0.6f, 1.6f), color, size: 1);
        }
    }

    void ThrowGore(Vector2 at, Vector2 vel, float life, Color color, float size) =>
        Motes.Emit(at, vel, life, color, size, accel: new(0, -220), drag: 0.5f, order: Band + L_MAIN + 2);
}
