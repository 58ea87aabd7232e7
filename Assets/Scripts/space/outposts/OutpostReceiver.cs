namespace Tarnwel;

/// <summary>The column beside a portal: it takes the grams that open it, and shows them on a gauge.</summary>
[NotSaved("приёмник аванпоста: встаёт вместе с ним")]
public sealed partial class OutpostReceiver : Entity
{
    /// <summary>
    /// Pixels: the gauge's lowest and highest row, its width, and the greatest distance from cell to cell. The art tool paints
    /// the slot for the gauge at the same place (OutpostFitted.Receiver).
    /// </summary>
    const int SCALE_LO = 14, SCALE_HI = 31, SCALE_W = 3, SCALE_STEP = 4;

    /// <summary>Pixels from the receiver's middle to the gauge's left edge.</summary>
    const int SCALE_X = -1;

    /// <summary>Height in pixels at which the antenna stands: just above the cap in the receiver's picture.</summary>
    const float MAST_FOOT = 51;

    /// <summary>Sorting orders of the gauge and of its filling, within the receiver's band.</summary>
    const int L_GAUGE = 9, L_FILL = 10;

    [Party] public static readonly List<OutpostReceiver> All = [];

    /// <summary>Grams paid towards the next trip through the portal.</summary>
    public float Energy;

    public Outpost Owner { get; private set; }

    /// <summary>Whether the receiver has been set up.</summary>
    public bool Shown
    {
        get;
        set => Spr.Enabled = field = value;
    } = true;

    public bool Full => Grams.Enough(Energy, Cost);
    public override float Owed => Open ? Math.Max(Cost - Energy, 0) : 0;

    static int Cost => GameConfig.I.outpost.Price;

    /// <summary>Whether the receiver takes energy: the outpost is built, and its portal still shut.</summary>
    bool Open => Shown && Owner.Lives() && Owner.Built && Owner.Now == Outpost.State.Sleep;

    public void Init(Outpost owner, float x)
    {
        (Owner, X) = (owner, x);
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        LightCore.Attach(MakeSprite(Tex.Frames("outpost_receiver"), Band + L_MAIN), offset: 1, "outpost_receiver");
        SetupAntenna();
        All.Add(this);
    }

    public override bool CanAccept() => Open && !Full;
    public override Vector2 AntennaFoot() => new(0.5f, MAST_FOOT);
    public override float AntennaLen() => GameConfig.I.beam.outpostMast;

    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        float taken = Grams.Pour(ref Energy, Cost, amount);
        Settle();
        return taken;
    }

    /// <summary>Takes a complete fee and wakes the portal. A lowered price can complete it too, so each frame tries.</summary>
    public void Settle()
    {
        if (!Open || !Full) return;
        (Energy, paidAt, drainHeard) = (0, WorldTime.Now, false);
        Owner.Wake();
    }

    /// <summary>
    /// Returns the measures of a gauge with this number of cells, in pixels: the distance from cell to cell, a cell's height, and
    /// the lowest cell's foot.
    /// </summary>
    public static (int Step, int Cell, int Lo) Scale(int cells)
    {
        const int SPAN = SCALE_HI - SCALE_LO + 1;
        int step = Math.Min(SPAN / Math.Max(cells, 1), SCALE_STEP), cell = Math.Max(step - 1, 1);
        return (step, cell, Math.Max((SPAN - step * Math.Max(cells - 1, 0) - cell) / 2, 0) + SCALE_LO);
    }

    protected override void OnFrame()
    {
        UpdateAntennaLight();
        Settle();
        if (P == null) return;
        DrawAntenna();
        if (paidAt >= 0) Spill(WorldTime.Now - paidAt);
        else if (Open) DrawGauge();
    }

    protected override void OnGone() => All.Remove(this);

    void DrawGauge()
    {
        var (step, cell, lo) = Scale(Cost);
        var tone = Beacon.NeedTone(X);
        for (int i = 0; i < Cost; i++)
        {
            Bar(SCALE_X, lo + step * i, SCALE_W, cell, tone, L_GAUGE);
            if (Energy > i) Bar(SCALE_X, lo + step * i, SCALE_W, cell * Maths.Clamp01(Energy - i), ENERGY, L_FILL);
        }
    }

    void Bar(float x, float y, float w, float h, Color color, int layer) =>
        P.Rect(Pos + new Vector2(x, y), new(w, h), color, Band + layer, unlit: true);
}
