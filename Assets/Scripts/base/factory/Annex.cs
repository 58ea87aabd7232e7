namespace Tarnwel;

/// <summary>
/// The small tank at the factory's wall, into which a hero's beam pays for a robot. It is emptied when that robot is released.
/// </summary>
public sealed partial class Annex : Entity
{
    const string SHEET = "annex";

    /// <summary>Pixels: half the tank's width, and half the width of the deck on it.</summary>
    const float HALF = 12.5f, DECK_HALF = 13.5f;

    /// <summary>Pixels that the cables reach into the building.</summary>
    const float CABLE_DEPTH = 3;

    /// <summary>Pixels from the ground up to the foot of the mast that catches the beam.</summary>
    const float MAST_FOOT = 34;

    /// <summary>Pixels from the tank's middle to the wall on its left: the only distance that the cables' picture fits.</summary>
    internal const float FEED_HOST = 24;

    /// <summary>Pixels from the wall to the middle of the picture of the clamp that holds the cables.</summary>
    const float FEED_MID = 3.5f;

    /// <summary>Grams paid.</summary>
    public float Energy;

    /// <summary>Grams that a robot costs.</summary>
    public float Cost;

    /// <summary>World x of the wall into which the cables run.</summary>
    float hostEdge;

    public void Init(float x, float cost, float hostEdge)
    {
        (X, Cost, this.hostEdge) = (x, cost, hostEdge);
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        MakeSprite(Tex.Frames(SHEET), Band + L_MAIN);
        if (Math.Abs(x - hostEdge - FEED_HOST) > 0.01f)
            Log.Error($"Пристройка: крепление к стене не на X − {FEED_HOST} — рисунок связки рассчитан на него");
        Object.AddSprite("annex_feed", World.LitMaterial, Band + L_GEAR - 1, Tex.One("annex_feed"),
            new(hostEdge - X + FEED_MID, 0));
        LightCore.Attach(Spr, offset: 1, SHEET);
        LightCore.Flood(Object, new(0, 30), angle: 0, width: 360, range: 70, new(0.85f, 0.93f, 1), power: 0.6f, core: 8);
        SetupAntenna();
    }

    /// <summary>Whether a robot is paid for; always true while a cheat makes building free.</summary>
    public bool Ready => Cheats.FreeBuilds || Grams.Enough(Energy, Cost);

    /// <summary>Empties the tank for a robot that is released.</summary>
    public void Spend()
    {
        if (!Cheats.FreeBuilds) Energy = 0;
    }

    /// <summary>World x of the left and right end of the ground that the tank and its cables take.</summary>
    public float SpanLeft => Math.Min(X - HALF, hostEdge - CABLE_DEPTH);
    public float SpanRight => X + HALF;

    public override bool HasAntenna() => true;
    public override Vector2 AntennaFoot() => new(0, MAST_FOOT);
    public override float AntennaLen() => GameConfig.I.beam.annexMast;
    public override bool CanAccept() => !Ready;
    public override float Owed => Math.Max(0, Cost - Energy);

    public override float Charge(float amount)
    {
        bool wasPaid = Grams.Enough(Energy, Cost);
        int grams = WholeGrams;
        float taken = Grams.Pour(ref Energy, Cost, amount);
        if (WholeGrams > grams) pulseT = 0;
        if (!wasPaid && Grams.Enough(Energy, Cost)) Sfx.At("annex_ready", X);
        return taken;
    }

    int WholeGrams => Maths.FloorInt(Energy + 0.0001f);
}
