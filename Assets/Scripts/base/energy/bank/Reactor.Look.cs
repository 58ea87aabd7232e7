namespace Tarnwel;

// The layers of the power bank's picture: a tank with a window, and three rods that hang over it on cables.
public sealed partial class Reactor
{
    /// <summary>
    /// Sorting orders of the layers within the building's band. RODS lie in the WATER, behind the tank's GLASS; MECH is the
    /// winch. SCREEN is a wave that runs over a small display. PIPS are the squares that count grams on the two panels.
    /// </summary>
    const int O_SCREEN = 5, O_WATER = 5, O_RODS = 6, O_ROD_GLOW = 7, O_MECH = 8, O_GLASS = 9, O_PIPS = 10, O_RUIN = 12;

    // The places below are pixels of the sheet, counted from its upper left corner.

    /// <summary>Window of the tank: its first and last column, and its first and last row.</summary>
    const int GL_X0 = 26, GL_X1 = 53, GL_Y0 = 35, GL_Y1 = 75;

    /// <summary>Radius of the window's corners.</summary>
    const int GLASS_R = 2;
    static readonly Box GLASS = new(GL_X0, GL_Y0, GL_X1 - GL_X0 + 1, GL_Y1 - GL_Y0 + 1);

    /// <summary>Rows of the tank's upper edge and of the water's surface.</summary>
    const int TANK_TOP = 30, WATER_TOP = 38;

    /// <summary>Row of the rods' upper ends while they are raised, and while they are lowered.</summary>
    const int ROD_UP = 13, ROD_DOWN = 50;

    /// <summary>Length of the rods in pixels.</summary>
    const int ROD_H = 22;

    /// <summary>Row of the trolley from which the cables hang, and the column of each.</summary>
    const int TROLLEY_Y = 10;
    static readonly int[] CABLE_X = [34, 39, 44];

    /// <summary>Reach of the water's light, as a multiple of World.LIGHT_REACH.</summary>
    const float WATER_LIGHT_SCALE = 1.1f;

    /// <summary>Pixels by which the glow reaches beyond the building.</summary>
    const float GLOW_REACH = 12;
    static readonly Color WATER_LIGHT = new(0.45f, 0.95f, 1, 0.55f), CABLE = new(0.61f, 0.66f, 0.77f);

    /// <summary>One white pixel, which is stretched into a cable.</summary>
    [Lasting(Because.ASSET)] static Sprite dot;

    readonly record struct Box(int X, int Y, int Width, int Height);

    SpriteRenderer screen, water, rods, rodGlow, mech;
    SpriteRenderer[] cables;
    Sprite[] screenF, waterF, rodsF, mechF;
    Light2D waterLight;

    bool InSight => P.Seen(X - HALF_W - GLOW_REACH, Pos.Y, X + HALF_W + GLOW_REACH, Pos.Y + H);

    /// <summary>Turns a pixel of the sheet into its lower left corner, relative to the bank's foot.</summary>
    static Vector2 Local(float x, float y) => new(x - HALF_W, H - 1 - y);

    void BuildLook()
    {
        MakeSprite(Tex.Frames("reactor_base"), Band + L_MAIN);
        (screenF, waterF) = (Tex.Frames("reactor_screen"), Tex.Frames("reactor_water"));
        (rodsF, mechF) = (Tex.Frames("reactor_rods"), Tex.Frames("reactor_mech"));
        dot = dot.Alive() ?? Sprite.Painted("dot", 1, 1, Vector2.Zero, static (_, _) => Color.White);
        var (lit, unlit) = (World.LitMaterial, P.UnlitMaterial);
        screen = Object.AddSprite("screen", unlit, Band + O_SCREEN, screenF.FirstOrDefault());
        water = Object.AddSprite("water", unlit, Band + O_WATER, shown: false);
        rods = Object.AddSprite("rods", lit, Band + O_RODS, rodsF.FirstOrDefault());
        rodGlow = Object.AddSprite("rods_glow", unlit, Band + O_ROD_GLOW, shown: false);
        mech = Object.AddSprite("mech", lit, Band + O_MECH, mechF.FirstOrDefault());
        Object.AddSprite("glass", lit, Band + O_GLASS, Tex.One("reactor_glass"));
        cables = [.. CABLE_X.Select(_ => Object.AddSprite("cable", lit, Band + O_RODS, dot))];
        foreach (var cable in cables) (cable.Color, cable.Masking) = (CABLE, Masking.Inside);
        rods.Masking = rodGlow.Masking = Masking.Inside;
        MakeMask();
        LayCells();
        LightCore.Flood(Object, new(0, 40), angle: 0, width: 360, range: 90, new(0.7f, 0.9f, 1), power: 0.6f, core: 10);
        waterLight = World.MakeLight(Object, new(-2, 24), intensity: 0, WATER_LIGHT, WATER_LIGHT_SCALE, managed: false);
        waterLight.Enabled = false;
        ShowRods();
    }

    /// <summary>Makes the mask through which the rods are seen: above the tank, and through its window.</summary>
    void MakeMask()
    {
        static bool Open(int x, int row) => row < TANK_TOP || InRound(GLASS, GLASS_R, x, row);
        var mask = new SceneObject("rods_mask", Object).Add<SpriteMask>();
        static Color32 Paint(int x, int y) => Open(x, H - 1 - y) ? Color.White : Color.Clear;
        mask.Sprite = Sprite.Painted("rods_mask", W, H, new(0.5f, 0), Paint);
        (mask.CustomRange, mask.BackOrder, mask.FrontOrder) = (true, Band + O_WATER, Band + O_ROD_GLOW);
        OwnedAssets.Hold(Object, mask.Sprite, mask.Sprite.Texture);
    }

    /// <summary>Whether a pixel lies in a box with round corners.</summary>
    static bool InRound(Box box, int radius, int x, int y)
    {
        int right = box.X + box.Width - 1, bottom = box.Y + box.Height - 1;
        if (x < box.X || x > right || y < box.Y || y > bottom) return false;
        int dx = x - Math.Clamp(x, box.X + radius, right - radius), dy = y - Math.Clamp(y, box.Y + radius, bottom - radius);
        return dx * dx + dy * dy <= radius * radius;
    }

    /// <summary>Pixels by which the rods have gone down.</summary>
    int RodDrop => Maths.RoundInt((ROD_DOWN - ROD_UP) * Ease.Smooth(rodT));

    void ShowRods()
    {
        int drop = RodDrop, end = ROD_UP + drop - 1;
        rods.Object.LocalPosition = rodGlow.Object.LocalPosition = new(0, -drop);
        for (int i = 0; i < cables.Length; i++)
        {
            cables[i].Object.LocalPosition = Local(CABLE_X[i], end);
            cables[i].Object.Scale = new(1, end - TROLLEY_Y);
        }
    }

    static void ShowFrame(SpriteRenderer layer, Sprite[] frames, int frame)
    {
        if (frames.Length > 0) layer.Sprite = frames[Maths.Repeat(frame, frames.Length)];
    }
}
