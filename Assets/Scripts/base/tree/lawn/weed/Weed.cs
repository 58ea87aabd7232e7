namespace Tarnwel;

/// <summary>
/// The weed by the plinth. While it lives the waterers serve it in place of the tree. It pops when energy has swollen it or the
/// tree's oxygen reaches it, and its remains melt away on a later day.
/// </summary>
[NotSaved("сорняк: пишется вместе с деревом (TreeCore.Capture)")]
public sealed partial class Weed : Entity
{
    /// <summary>Half the width in pixels of the ground that the weed takes up.</summary>
    public const float HALF = 22;

    /// <summary>Seconds of the last swelling before the pop, of the stump's fall after it, and of the remains' melting.</summary>
    const float PREPOP = 0.7f, STUB_TIME = 1.05f, STAIN_MELT = 6;

    /// <summary>Seconds for which one call of watering or feeding holds.</summary>
    const float SERVED = 0.15f;

    /// <summary>Seconds in which the weed straightens up before the pop.</summary>
    const float LAST_GULP = 0.35f;

    /// <summary>Grams that may be missing for the weed to count as full.</summary>
    const float NEARLY = 0.0005f;

    /// <summary>PrePop: about to pop. Pop: the stump falls. Stain: the remains lie there until they melt.</summary>
    enum Life { Alive, PrePop, Pop, Stain }

    Life life;

    /// <summary>
    /// lifeT: seconds in the present state. meltT: seconds for which the remains have melted. wateredT, fedT: seconds for which the weed
    /// still counts as watered and as fed.
    /// </summary>
    float lifeT, meltT, wateredT, fedT;

    static GameConfig.TreeCfg Cfg => GameConfig.I.tree;

    /// <summary>Grams of energy that make the weed pop.</summary>
    public static float Grams => Math.Max(Cfg.weedGrams, 1);

    /// <summary>Seconds in which watering makes a wilted weed fresh, and in which a fresh one wilts without water.</summary>
    static float DrinkUp => Math.Max(Cfg.workTime, 0.5f);
    static float DrinkDown => Math.Max(Cfg.weedWilt, 0.5f);

    /// <summary>Whether the weed hasn't popped yet. In the state PrePop it is still alive, but takes no more energy.</summary>
    public bool Alive => life is Life.Alive or Life.PrePop;

    /// <summary>Whether the weed still stands, but is about to pop.</summary>
    public bool Doomed => life == Life.PrePop;

    /// <summary>Whether nothing is left of the weed.</summary>
    public bool Gone { get; private set; }
    public float RootX => X;

    /// <summary>Side to which the weed leans, −1 or 1.</summary>
    public int Dir { get; private set; } = 1;

    /// <summary>How fresh the weed is, 0 to 1. At 0 it has wilted, and its waterer comes back.</summary>
    public float Drink { get; private set; }

    /// <summary>Grams that have been poured into the weed.</summary>
    public float Fill { get; private set; }

    /// <summary>Sol (World.Day) on which the weed popped; 0 until then. What is left of it melts on a later one.</summary>
    public int PopDay { get; private set; }

    bool Full => Fill >= Grams - NEARLY;
    float FillShare => Maths.Clamp01(Fill / Grams);

    public void Init(float x, int dir)
    {
        X = x;
        Dir = dir < 0 ? -1 : 1;
        TakeBand(BAND_ORE, ORE_SLOTS);
        MakeLayers();
        SetupAntenna();
        Draw(dt: 0);
    }

    public void Restore(float drink, float fill, bool stain, int popDay)
    {
        Drink = Maths.Clamp01(drink);
        Fill = Math.Clamp(fill, 0, Grams);
        if (stain) (life, lifeT, PopDay) = (Life.Stain, STUB_TIME, popDay);
        else if (Full) Rupture();
        Draw(dt: 0);
    }

    /// <summary>Notes that somebody waters the weed in this frame.</summary>
    public void Water() => wateredT = SERVED;

    /// <summary>Lets a living weed begin to pop.</summary>
    public void Rupture()
    {
        if (life != Life.Alive) return;
        (life, lifeT) = (Life.PrePop, 0);
        Sfx.At("weed_prepop", X);
    }

    public override bool CanAccept() => life == Life.Alive;
    public override float Owed => Alive ? Math.Max(0, Grams - Fill) : 0;

    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        fedT = SERVED;
        float taken = Math.Min(amount, Owed);
        Fill += taken;
        if (!Full) return taken;
        Fill = Grams;
        Rupture();
        return taken;
    }

    // A weed has no mast: the beam goes into its maw.
    public override bool AntennaDeploys => false;
    public override bool AntennaWanted() => life == Life.Alive;
    public override float AntennaLen() => 0;
    public override Vector2 AntennaFoot() => new(Dir * (spine.Top.X + 0.5f), spine.Top.Y + WeedArt.MawSize(SwellK).Y);

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w) return;
        float dt = Time.Delta;
        switch (life)
        {
            case Life.Alive: Live(dt); break;
            case Life.PrePop: Swell(dt, w); break;
            case Life.Pop: Topple(dt, w); break;
            case Life.Stain when w.Day > PopDay && !w.IsNight: Melt(dt); break;
        }
        if (Gone) return;
        Draw(dt);
        UpdateAntennaLight();
        DrawAntenna();
    }

    void Live(float dt)
    {
        const float EMPTY_PITCH = 0.85f, FULL_PITCH = 1.3f;
        wateredT -= dt;
        fedT -= dt;
        bool watered = wateredT > 0, wasFresh = Drink > 0;
        Drink = watered ? Maths.Toward(Drink, 1, dt / DrinkUp) : Maths.Toward(Drink, 0, dt / DrinkDown);
        Sfx.Hold(this, "weed_idle", X);
        if (watered) Sfx.Hold(this, "weed_drink", X);
        else if (wasFresh && Drink <= 0) Sfx.At("weed_wilt", X);
        if (fedT > 0) Sfx.Hold(this, "weed_swell", X, pitch: Maths.Lerp(EMPTY_PITCH, FULL_PITCH, FillShare));
    }

    void Swell(float dt, World w)
    {
        lifeT += dt;
        Drink = Maths.Toward(Drink, 1, dt / LAST_GULP);
        if (lifeT < PREPOP) return;

        // The day is noted at once: a save made while the stump falls stores it as fallen already.
        (life, lifeT, PopDay) = (Life.Pop, 0, w.Day);
        Burst();
        Sfx.At("weed_pop", X);
    }

    void Topple(float dt, World w)
    {
        lifeT += dt;
        if (lifeT >= STUB_TIME) (life, PopDay) = (Life.Stain, w.Day);
    }

    void Melt(float dt)
    {
        if (meltT == 0) Sfx.At("weed_melt", X);
        meltT += dt;
        Spr.Color = Color.White.WithAlpha(1 - Maths.Clamp01(meltT / STAIN_MELT));
        bitsSr?.Color = Spr.Color;
        if (meltT < STAIN_MELT) return;
        Gone = true;
        Object.Discard();
    }
}
