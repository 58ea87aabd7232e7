namespace Tarnwel;

// The pictures of the machine: as a ruin, half repaired, and whole.
public partial class Plinth
{
    /// <summary>How many of the buildings' sorting bands, counted from the rear, are open to the plinth.</summary>
    const int SLOTS = 60;

    /// <summary>Pixels from the machine's foot to the middle of its blue heart.</summary>
    static readonly Vector2 HEART_AT = new(0, 9);

    Sprite ruinSprite, wholeSprite;

    /// <summary>The heart and the small lamps, which shine by themselves.</summary>
    SpriteRenderer lampSr;
    Sprite[] fixFrames;
    TreeLawn treeLawn;

    public void Init(float x)
    {
        Object.Position = new(x, 0);
        TakeBand(BAND_BUILDING, SLOTS);
        ruinSprite = Tex.One("plinth_ruin");
        wholeSprite = Tex.One("plinth_whole");
        fixFrames = Tex.Frames("plinth_fix");
        MakeSprite([ruinSprite], Band + L_MAIN);
        lampSr = Object.AddSprite("lamps", P.UnlitMaterial, Band + L_MAIN + 1, Tex.One("plinth_lamps"));
        Object.AddSprite("well", World.LitMaterial, ORDER_UNDERGROUND, Tex.One(Biomes.Current.Tinted("plinth_well")));
        MakeDressing();
        MakeStump();
        treeLawn = new TreeLawn(Object, DECK, Band + 6);
        Taker = MakeArm("taker", gives: false);
        Giver = MakeArm("giver", gives: true);
        ShowFrame();
        LightCore.Flood(Object, new(0, 45), angle: 0, width: 360, range: 140, new(0.55f, 1, 0.8f), power: 0.7f, core: 20);
    }

    PlinthArm MakeArm(string name, bool gives)
    {
        var arm = new SceneObject(name, Object).Add<PlinthArm>();
        arm.Init(this, gives);
        return arm;
    }

    void ShowFrame()
    {
        ShowSand();
        ShowOvergrowth();
        if (!Spr.Lives()) return;
        lampSr.Enabled = Ready;
        if (Ready) Spr.Sprite = wholeSprite;
        else if (Mend > 0 && fixFrames.Length > 0) Spr.Sprite = fixFrames[FrameOf(Mend, fixFrames.Length)];
        else Spr.Sprite = ruinSprite;
    }

    /// <summary>Draws the glow of the blue heart, which pulses and lights up the plates around it.</summary>
    void DrawHeart()
    {
        if (!Ready) return;
        float breath = 0.8f + 0.2f * Maths.Sin(1.9f * WorldTime.Now);
        P.GlowLight(Pos + HEART_AT, 30, ENERGY.WithAlpha(0.75f * breath), Band + L_GEAR);
        P.GlowLight(Pos + HEART_AT, 13, ENERGY.WithAlpha(breath), Band + L_GEAR);
    }

    /// <summary>Returns the frame of a sheet for a share from 0 to 1.</summary>
    public static int FrameOf(float share, int frames) => Math.Clamp(Maths.RoundInt(share * (frames - 1)), 0, frames - 1);
}
