namespace Tarnwel;

/// <summary>
/// A spine that crawls behind a skull and gnaws whatever is in front of its jaws. Long ones climb over low walls. Wounds cost it
/// one vertebra after another, and a rocket can break it in two chains.
/// </summary>
public sealed partial class Chain : Enemy
{
    /// <summary>What the chain does now; <see cref="WORDS"/> has the same order.</summary>
    public enum Act { Crawl, Bite, Rest, Regrow, Climb, Turn, Death }

    /// <summary>Number of vertebrae of a whole chain, with the skull.</summary>
    const int N = 10;

    /// <summary>Pixels from the skull to the second vertebra, between the others, and from the skull to its jaws.</summary>
    const float HEAD_GAP = 7.5f, GAP = 6.5f, JAWS = 10;

    /// <summary>Seconds of a bite, of growing a new skull, and of dying.</summary>
    const float BITE_TIME = 0.8f, REGROW_TIME = 0.8f, DEATH_TIME = 0.9f;

    /// <summary>Minimum hit points of a vertebra.</summary>
    const float LEAST_HP = 0.05f;

    /// <summary>What a save holds in place of the length when the chain was crumbling.</summary>
    const string CRUMBLING = "0";

    readonly bool Trace = App.Args.Contains("--chainlog");

    Act act;

    /// <summary>Seconds since the act began.</summary>
    float T;

    /// <summary>Number of vertebrae, with the skull.</summary>
    int n = N;

    /// <summary>Direction in which the skull points, −1 or 1.</summary>
    int face { get => facing; set => facing = value; }

    public Act Doing => act;
    public int Length => n;

    /// <summary>How short the chain is: 0 for a whole one, 1 for a lone skull.</summary>
    float Short => (N - n) / (N - 1f);
    bool Straight => act is not (Act.Climb or Act.Turn);
    static float VertebraHp => Math.Max(LEAST_HP, BeastParts.Chain.BodyHp);

    public override float HpFor() => n * BeastParts.Chain.BodyHp;
    public override float WalkSpeed => Maths.Lerp(BeastParts.Chain.Speed(gear: null), Cfg.chainSpeedOne, Short);
    public override float HitDamage => Cfg.chainDamage;
    public override float Theft => Cfg.chainTheft;
    public override float AimHeight => 9;
    public override bool Targetable => act != Act.Death;
    protected override float Front => JAWS;
    protected override bool FacesRight => true;
    protected override bool LeapsToStrike => false;
    protected override bool BitesDome => false;
    protected override bool BitesTitan => false;
    protected override bool BrushesTree => false;

    protected override float MeasureWidth() => 20;
    protected override void Swing(float targetX) { }
    protected override void FaceMove(float dx) { }

    /// <summary>The chain's length, for saves. Without it every piece of a broken chain would come back whole.</summary>
    public override string PartsKey => act == Act.Death ? CRUMBLING : $"{n}";

    public override void ForceParts(string key)
    {
        if (Number(key) is >= 0 and var length) n = Math.Clamp(length, 1, N);
        if (key == CRUMBLING) act = Act.Death;
    }

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        MakeSprite(Sheet(Act.Crawl), Band + L_MAIN);
        (face, lastX) = (-Side, X);
        Draw();
        if (Trace) Log.Info($"позвонец: вышел x={X:F0}");
    }

    /// <summary>Returns world x of a vertebra while the chain lies straight; the skull is number 1.</summary>
    public float VertebraX(int k) => k <= 1 ? X : X - (HEAD_GAP + GAP * (k - 2)) * face;

    void Begin(Act next)
    {
        if (Trace) Log.Info($"позвонец: {act} → {next} x={X:F0} длина={n} t={WorldTime.Now:F1}");
        (act, T, struck) = (next, 0, false);
        if (next == Act.Regrow) Sfx.At("chain_regrow", X);
        if (!Straight) pathU = 0;
    }

    /// <summary>Ends the acts that take a fixed time.</summary>
    void Tend()
    {
        if (act == Act.Bite && T >= BITE_TIME) Begin(Act.Rest);
        else if (act == Act.Rest && T >= Cfg.chainCooldown || act == Act.Regrow && T >= REGROW_TIME) Begin(Act.Crawl);
        else if (act == Act.Death && T >= DEATH_TIME) Crumbled();
    }
}
