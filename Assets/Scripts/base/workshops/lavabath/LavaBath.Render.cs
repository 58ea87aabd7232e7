using static Tarnwel.PixCanvas;

namespace Tarnwel;

// Paints the picture, from back to front.
public sealed partial class LavaBath
{
    /// <summary>Colours of the lava, from dark red to white heat.</summary>
    public static readonly Color32[] LAVA =
    [
        C(34, 14, 12), C(74, 20, 14), C(120, 30, 16), C(170, 52, 18), C(214, 88, 22),
        C(242, 136, 34), C(255, 188, 66), C(255, 230, 140), C(255, 250, 214),
    ];

    public static readonly Color32[] STEAM = [C(132, 128, 132), C(152, 148, 152), C(172, 168, 172)];
    static readonly Color32[] CRUST = [C(26, 20, 22), C(40, 32, 32), C(56, 44, 42)];

    /// <summary>Legs of the hull. X: where a leg meets it. Splay: pixels by which its foot stands further right.</summary>
    static readonly (int X, int Splay)[] LEGS = [(30, -2), (62, -1), (92, 0), (116, 1), (150, 2)];

    /// <summary>Shades of a foot's pixels, from left to right.</summary>
    static readonly int[] FOOT_TONES = [1, 2, 2, 1, 1, 1, 0];

    /// <summary>Row of the floor on which the bath stands.</summary>
    const int FLOOR_Y = 8;

    /// <summary>Left and right end of the grate under the hull.</summary>
    const int GRATE_FROM = 24, GRATE_TO = 154;

    /// <summary>Pixels above the lava that its glow reaches.</summary>
    const int GLOW_HEIGHT = 10;

    /// <summary>The finished picture, row by row from the bottom.</summary>
    public readonly Color32[] Px = new Color32[W * H];

    /// <summary>Returns a shade of the lava, from 0 (dark red) to 8 (white heat).</summary>
    public static Color32 Shade(float step) => LAVA[Math.Clamp(Maths.RoundInt(step), 0, LAVA.Length - 1)];

    public void Render()
    {
        Array.Clear(Px);
        for (int x = GRATE_FROM; x < GRATE_TO; x++) Put(x, FLOOR_Y, STEEL_D[x % 4 == 0 ? 0 : 2]);
        fire.Draw();
        Legs();
        Lay(back);
        for (int x = IX0; x < IX1; x++) Column(x, Surface(x));
        DrawFloating();
        DrawFlying();
        Lay(cut);
        Array.Clear(Px, 0, FLOOR_Y * W);
    }

    void Put(int x, int y, Color32 c)
    {
        if (x is >= 0 and < W && y is >= 0 and < H) Px[x + y * W] = c;
    }

    void Put(Vector2 at, Color32 c) => Put(Maths.RoundInt(at.X), Maths.RoundInt(at.Y), c);

    /// <summary>Lays a painted layer over the picture.</summary>
    void Lay(Color32[] layer)
    {
        for (int i = 0; i < Px.Length; i++)
            if (layer[i].A > 0) Px[i] = layer[i];
    }

    void Legs()
    {
        foreach (var (x, splay) in LEGS)
        {
            for (int i = 0; i < FOOT_TONES.Length; i++) Put(x + splay - 3 + i, FLOOR_Y, STEEL_D[FOOT_TONES[i]]);
            int top = Maths.FloorInt(OuterBottom(x));
            for (int y = FLOOR_Y + 1; y < top; y++)
            {
                float up = (float)(y - FLOOR_Y) / (top - FLOOR_Y);
                int middle = x + Maths.RoundInt((1 - up) * splay);
                bool sleeve = up < 0.55f;
                if (sleeve) Put(middle - 1, y, STEEL[2]);
                Put(middle, y, sleeve ? STEEL[1] : LIGHT[3]);
                Put(middle + 1, y, STEEL[sleeve ? 0 : 1]);
            }
            for (int aside = -2; aside <= 2; aside++) Put(x + aside, top, STEEL_D[aside < 0 ? 2 : 0]);
        }
    }

    /// <summary>Paints a column of lava up to a height, and its glow on the wall above.</summary>
    void Column(int x, float surface)
    {
        for (int y = Math.Max((int)surface + 1, 0); y < Math.Min((int)surface + GLOW_HEIGHT, B_TOP); y++)
        {
            float glow = Heat * (1 - (y - surface) / GLOW_HEIGHT) * 0.5f;
            ref var wall = ref Px[x + y * W];
            float red = wall.R + 0.6f * glow * (255 - wall.R), green = wall.G + 0.4f * glow * (120 - wall.G);
            wall = new((byte)red, (byte)green, (byte)((1 - 0.5f * glow) * wall.B), wall.A);
        }
        for (int y = Maths.CeilInt(InnerBottom(x)); y <= Math.Min(surface, B_TOP); y++) Px[x + y * W] = LavaColor(x, y, surface);
    }

    /// <summary>The colour of the lava: brightest at its surface, with slow ripples; crust where it hasn't melted.</summary>
    Color32 LavaColor(int x, int y, float surface)
    {
        float over = Heat - meltAt[x + y * W];
        if (over < 0) return CrustColor(x, y, over);
        float molten = Math.Min(over / 0.2f, 1), depth = surface - y;
        float ripple = Maths.Sin(0.21f * x + 0.6f * T + 2.2f * Maths.Sin(0.35f * y - 0.4f * T))
            + Maths.Sin(0.07f * x - 0.29f * y + 0.3f * T);
        float skin = depth < 1.2f ? 1.6f : 0;
        return Shade(2.2f + molten * (3 - 0.11f * Math.Min(depth, 20) + 0.45f * ripple + skin));
    }

    /// <summary>The colour of the crust: cracks widen and brighten with the heat, and it reddens before it melts.</summary>
    /// <param name="over">Heat above the pixel's melting point, so always below 0 here.</param>
    Color32 CrustColor(int x, int y, float over)
    {
        const float REDDENING = 0.14f;
        if (crack[x + y * W] < 1.6f * Heat + 0.9f)
            return Shade(1 + (int)(0.5f + 0.5f * Maths.Sin(0.3f * x + 1.4f * T) + 4 * Heat));
        if (over > -REDDENING) return LAVA[(int)(2.4f * (over + REDDENING) / REDDENING) + 1];
        return CRUST[((x + 2 * y) % 11 != 0 ? 1 : 0) + ((5 * x + 3 * y) % 7 == 0 ? 1 : 0)];
    }
}
