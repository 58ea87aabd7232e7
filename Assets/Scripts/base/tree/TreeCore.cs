namespace Tarnwel;

/// <summary>
/// The heart of the base: a tree that grows under a glass dome and in the end sets the world's oxygen free.
/// </summary>
public sealed partial class TreeCore : Component
{
    /// <summary>
    /// Need…: the tree calls a gardener, or waits for its dome to be paid. For each level it is watered, grows, then is harvested.
    /// Opening: its release has to be paid, and its hour to come; then the dome comes down. Uprooting: a creature pulls it out.
    /// Saves hold the numbers, so Growing stays behind the harvest that it comes before.
    /// </summary>
    public enum Stage
    {
        Ruined,
        Fixing,
        NeedPlanter,
        Planting,
        NeedDome,
        Building,
        NeedWater,
        Watering,
        NeedHarvest,
        Harvesting,
        Growing,
        Opening,
        Open,
        Uprooting,
    }

    public const int TOP_LEVEL = 5;

    static GameConfig.TreeCfg Cfg => GameConfig.I.tree;

    public Stage At { get; private set; }

    /// <summary>Seconds in this stage; in Opening they count only once the dome comes down.</summary>
    float stageT;

    /// <summary>Size of the tree, from 0 when it is planted to TOP_LEVEL.</summary>
    public int Level { get; private set; }
    public Plinth Plinth { get; private set; }

    /// <summary>World x of the tree and its plinth.</summary>
    public float X => Plinth.Lives() ? Plinth.X : 0;
    float DeckY => Plinth.DeckY;

    /// <summary>Grams in the tree's store.</summary>
    public float Energy;

    /// <summary>Grams that the store holds when it is full; 0 before the tree has reached its first level.</summary>
    public int Capacity => Level is < 1 or > TOP_LEVEL
        ? 0
        : Maths.RoundInt(Of(Level, Cfg.treeStore1, Cfg.treeStore2, Cfg.treeStore3, Cfg.treeStore4, Cfg.treeStore5));

    /// <summary>Grams that the next dome costs.</summary>
    public float DomeCost => Of(Level + 1, Cfg.domeCost1, Cfg.domeCost2, Cfg.domeCost3, Cfg.domeCost4, Cfg.domeCost5);

    /// <summary>Seconds that the tree needs to grow to the next level.</summary>
    public float GrowTime =>
        Math.Max(0.1f, Of(Level + 1, Cfg.growTime1, Cfg.growTime2, Cfg.growTime3, Cfg.growTime4, Cfg.growTime5));

    static float FillTime => Math.Max(0.1f, Cfg.fillTime);

    /// <summary>Seconds for which a gardener waters, harvests or tends the tree, and for which he plants it.</summary>
    static float WorkTime => Math.Max(0.1f, Cfg.workTime);
    static float PlantTime => Math.Max(WorkTime, Cfg.plantTime);

    /// <summary>Seconds in which the dome comes down for the release, and grams that the release costs.</summary>
    static float OpenTime => Math.Max(0.1f, Cfg.openTime);
    static float OpenCost => Math.Max(0, Cfg.openCost);

    /// <summary>Seconds in which the tree grows to its full height after the release.</summary>
    static float FreeTime => Math.Max(1, Cfg.freeRise);

    /// <summary>How far the tree has grown towards the next level, 0 to 1.</summary>
    float grown;

    /// <summary>How far the tree has grown after the release, 0 to 1.</summary>
    public float freeGrow;

    /// <summary>Day on which the tree last gained a level; −1 if it hasn't yet.</summary>
    int grewOnSol = -1;

    public bool Planted => At > Stage.Planting;

    /// <summary>Whether the tree is free: its dome is gone for good.</summary>
    public bool Freed => At == Stage.Open;

    /// <summary>Whether animals come to look at the tree, which they do on the day after it has grown a level.</summary>
    public bool CallsHerd => World.I.Lives() && Level > 0 && grewOnSol >= 0 && World.I.Day == grewOnSol + 1;

    public void Init(float x)
    {
        Object.Position = new(x, 0);
        Plinth = new SceneObject("Plinth", Object).Add<Plinth>();
        Plinth.Init(x);
        Plinth.Tree = this;
        MakeLayers();
        Show();
    }

    protected override void OnFrame()
    {
        long from = FrameProf.Start();
        var before = (At, Level, DomeLevel);
        float dt = Time.Delta;
        CountDownWork(dt);
        stageT += dt;
        StageStep(dt);
        if (At is >= Stage.NeedWater and <= Stage.Growing && DomeLevel < 1) Go(Stage.NeedDome);
        FillStore(dt);
        if (before != (At, Level, DomeLevel)) Show();
        if (At == Stage.Uprooting) StepPull(dt);
        Lost(dt);         // the remains of a stolen tree
        GatherTick(dt);
        ReleaseShake(dt);
        MendGlow(dt);
        Exhale(dt);
        Gas(dt);
        WaitForRelease(dt);
        Care(dt);
        SideWater(dt);
        WeedTick();
        OxyRupture();
        Watch(dt);        // notes what the tree waits for
        NightGlow();
        Machinery(dt);    // the gardeners' lift and portal
        ShowLantern(dt);
        Sky(dt);          // the weather's effect
        Leak(dt);         // grams that a withering tree loses
        if (Freed && freeGrow < 1)
        {
            freeGrow = Maths.Clamp01(freeGrow + dt / FreeTime);
            Show();
        }
        Marvelling(dt);
        Dust(dt);
        FrameProf.Add(FrameProf.TREE, from);
    }

    protected override void OnLate()
    {
        long from = FrameProf.Start();
        DryLeaves();
        FrameProf.Add(FrameProf.TREE, from);
    }

    /// <summary>Fills the tree's store. A healthy tree fills it in FillTime seconds, a withering one more slowly.</summary>
    void FillStore(float dt)
    {
        if (Level < 1 || At is Stage.Open or Stage.Uprooting || Capacity < 1) return;
        Energy = Math.Min(Capacity, Energy + dt * Math.Max(0, Capacity / FillTime * (1 - Wither)));
    }

    /// <summary>Returns the n-th of these numbers, counted from 1.</summary>
    static float Of(int n, float one, float two, float three, float four, float five) =>
        n <= 1 ? one : n == 2 ? two : n == 3 ? three : n == 4 ? four : five;
}
