namespace Tarnwel;

/// <summary>The paying mast at a bay of any rocket workshop, with the pips that show its price and a column of light.</summary>
[NotSaved("касса мастерской: плату пишет сама мастерская (RocketFactorySave)")]
public sealed class HivePay : Entity
{
    /// <summary>Colour of the column of light, which is no energy beam.</summary>
    static readonly Color BEAM = new(0.69f, 0.886f, 1);

    /// <summary>Pixels from one pip of the price to the next.</summary>
    const int PIP_STEP_BAY = 4;

    /// <summary>Size in pixels of the column of light.</summary>
    const int BEAM_W = 11, BEAM_H = 40;

    /// <summary>Opacity of the column of light.</summary>
    const float BEAM_ALPHA = 0.55f;

    /// <summary>Pixels by which the column of light is longer than the mast.</summary>
    const float BEAM_OVER = 8;

    /// <summary>The masts of all three workshops that make parts of the rocket, not only the hive's.</summary>
    [Party] public static readonly List<HivePay> All = [];
    [Lasting(Because.CACHE)] static Sprite column;

    /// <summary>Grams to pay each time before the bay calls a robot.</summary>
    public float Cost;

    /// <summary>Grams paid.</summary>
    public float Energy;

    /// <summary>Whether the bay wants to be paid now.</summary>
    public bool Open;

    /// <summary>Pixels below the mast's foot at which its column of light starts.</summary>
    public float BeamDrop = 1;

    /// <summary>Heights of the mast's foot and of the pips' lower edge above the ground.</summary>
    float mastFoot, pipsY;

    /// <summary>World x of the middle of the pips: the mast's own, except in the smelter.</summary>
    float gateX;

    /// <summary>−1 for the left bay, 1 for the right one.</summary>
    int side;

    /// <summary>Sorting order of the mast; 0 for the usual one.</summary>
    int mastOrder;

    /// <summary>Length of the extended mast in pixels.</summary>
    Func<float> mastLen = static () => GameConfig.I.beam.hiveMast;
    SpriteRenderer beam;

    /// <summary>Height in pixels just below the pips, up to which snow and pollen may lie here.</summary>
    public float PriceFoot => pipsY - PIP_SIZE / 2;

    /// <summary>Whether the price is paid, or nothing has to be paid.</summary>
    public bool Full => Cost <= 0 || Cheats.FreeBuilds || Grams.Enough(Energy, Cost);

    /// <param name="gate">World x of the middle of the pips.</param>
    /// <param name="foot">Height of the mast's foot; pips: of the lower edge of the pips that show the price.</param>
    /// <param name="mast">Length of the mast in pixels; null for that of the hive's masts.</param>
    public void Init(float x, float gate, float cost, int side, float foot, float pips, Func<float> mast = null, int order = 0)
    {
        mastLen = mast ?? mastLen;
        (X, gateX, Cost, this.side, mastFoot, pipsY, mastOrder) = (x, gate, cost, side, foot, pips, order);
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        SetupAntenna();
        All.Add(this);
        if (!column.Lives()) column = Sprite.Painted("mast_light", BEAM_W, BEAM_H, new(0.5f, 0), ColumnTexel);
        beam = Object.AddSprite("mast_light", World.UnlitMaterial, AntennaOrder - 1, column);
        beam.Color = BEAM.WithAlpha(0);
    }

    /// <summary>Uses up what was paid.</summary>
    public void Spend() => Energy = 0;

    public override bool CanAccept() => Open && !Full;
    public override float Owed => Open ? Math.Max(0, Cost - Energy) : 0;
    public override Vector2 AntennaFoot() => new(0, mastFoot);
    public override float AntennaLen() => mastLen();
    public override int AntennaOrder => mastOrder != 0 ? mastOrder : base.AntennaOrder;

    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        float taken = Grams.Pour(ref Energy, Cost, amount);
        if (Full) Sfx.At("hive_pay", X);
        return taken;
    }

    protected override void OnFrame()
    {
        UpdateAntennaLight();
        DrawAntenna();
        DrawColumn();
        if (CanAccept())
            Beacon.NeedPips(new(side > 0 ? gateX - 0.5f : gateX, pipsY), Maths.RoundInt(Cost), Energy, PIP_SIZE, PIP_STEP_BAY,
                Band + L_LIGHT);
    }

    protected override void OnGone() => All.Remove(this);

    void DrawColumn()
    {
        float extent = AntennaTip().Y - mastFoot;
        beam.Enabled = extent > 0;
        if (!beam.Enabled) return;
        beam.Object.LocalPosition = new(0.5f, mastFoot - BeamDrop);
        beam.Object.Scale = new(1, Math.Max(0.05f, (extent + BEAM_OVER) / BEAM_H));
        float flicker = 0.9f + 0.1f * Maths.Sin(5 * WorldTime.Now);
        beam.Color = BEAM.WithAlpha(Maths.Clamp01(extent / mastLen()) * BEAM_ALPHA * flicker);
    }

    /// <summary>Returns a pixel of the column of light, which widens and fades toward its top.</summary>
    static Color32 ColumnTexel(int x, int y)
    {
        float up = y / (BEAM_H - 1f);
        float light = Maths.Pow(1 - up, 1.3f) * Maths.Clamp01(1 - Math.Abs(x - BEAM_W / 2) / (1.5f + 4 * up));
        return new(255, 255, 255, (byte)(light * light * 255));
    }
}
