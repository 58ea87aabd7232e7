namespace Tarnwel;

// How a camel is drawn: its body, the sand in its hump, and the glass over the sand.
public sealed partial class Camel
{
    readonly record struct Look(CamelData.Sheet Data, Sprite[] Body, Sprite[] Glass);

    /// <summary>Sorting orders of the sand and of the glass over it, within the camel's band.</summary>
    const int L_SAND = 5, L_GLASS = 6;

    /// <summary>Opacities of a camel between which the air shimmers around it.</summary>
    const float HAZE_FROM = 0.02f, HAZE_TO = 0.95f;

    /// <summary>Puffs of shimmering air per second around a camel that can hardly be seen yet, or any more.</summary>
    const float HAZE_PUFFS = 36;
    static readonly Color HAZE = new(0.95f, 0.9f, 0.78f, 0.35f);

    readonly HumpSand sand = new();

    /// <summary>The sheets of each pose, in the order of Pose.</summary>
    Look[] looks;
    CamelData.Sheet sheet;
    SpriteRenderer glass;

    /// <summary>Index of the sheet's frame that is shown, for the tables in CamelData.</summary>
    int frame;

    public float Alpha { get; private set; } = 1;
    public Vector2 NoseWorld => Pos + (sheet?.Nose[frame] ?? default);
    public Vector2 TailWorld => Pos + (sheet?.Tail[frame] ?? default);

    /// <summary>Grains that the hump should hold: blue for the deposit, gold for what the camel still has to give.</summary>
    int BlueGrains => HumpSand.DepositGrains(Deposit / Ask);
    int GoldGrains => GoldFull > 0 ? HumpSand.ReturnGrains(Gold / GoldFull) : 0;
    bool Seen => !P.Unseen(Pos, CamelData.W, CamelData.H);

    /// <summary>Sets the opacity. A camel that is half seen also stirs the air around it, so call this once in a frame.</summary>
    public void SetAlpha(float a)
    {
        Alpha = Maths.Clamp01(a);
        Spr.Color = glass.Color = Color.White.WithAlpha(Alpha);
        if (Alpha is > HAZE_FROM and < HAZE_TO && SharedRandom.Chance(HAZE_PUFFS * (1 - Alpha) * Time.Delta)) Shimmer();
    }

    void Shimmer()
    {
        Vector2 at = Pos + new Vector2(Vary(-24, 24), Vary(4, 40)), rise = new(Vary(-3, 3), Vary(6, 12));
        Motes.Emit(at, rise, life: Vary(0.6f, 1.1f), HAZE, size: 2, Motes.Look.Puff, drag: 1, grow: 2, order: Band + L_GEAR);
    }

    static Look Load(CamelData.Sheet sheet) => new(sheet, Tex.Frames(sheet.Name), Tex.Frames(sheet.Name + "_glass"));

    void MakeLooks()
    {
        looks = [Load(CamelData.Idle), Load(CamelData.Walk), Load(CamelData.Kneel), Load(CamelData.Rest), Load(CamelData.Rise)];
        MakeSprite(looks[0].Body, Band + L_MAIN);
        glass = Spr.Object.AddSprite("glass", World.LitMaterial, Band + L_GLASS);
        Take(Pose.Stand);
    }

    /// <summary>Changes the camel's pose, and begins with the first frame of its sheet.</summary>
    void Take(Pose pose)
    {
        var look = looks[(int)pose];
        (Now, sheet, clip) = (pose, look.Data, 0);
        SetSheet(look.Body);
        Show(0);
    }

    void Show(int f)
    {
        Frame = frame = Math.Clamp(f, 0, sheet.Count - 1);
        if (looks[(int)Now].Glass is { Length: > 0 } frames) glass.Sprite = frames[Math.Min(frame, frames.Length - 1)];
    }

    /// <summary>Fills the hump at once with what the camel carries.</summary>
    void Resettle() => sand.Settle(BlueGrains, GoldGrains, thawed: GoldFull > 0 && Gold < GoldFull - Grams.EPS);

    /// <summary>Shakes the sand, with a strength from 0 to 1.</summary>
    void Stir(float k)
    {
        if (Seen) sand.Stir(k);
    }

    /// <summary>Sand that nobody sees stands still, and catches up with the load when it is seen again.</summary>
    void TickSand(float dt)
    {
        if (!Seen) return;
        sand.PourBlue(BlueGrains);
        sand.DrainGold(GoldGrains);
        sand.Tick(dt, Pos + sheet.Hump[frame], sheet.Tilt[frame], Pos + sheet.Mast[frame], Band + L_SAND, Alpha);
    }
}
