using static Tarnwel.DayBoardData;

namespace Tarnwel;

// The board's layers, and the strokes that it is drawn with. Places are pixels from the board's upper left corner.
public sealed partial class DayBoard
{
    /// <summary>Drawing orders within the board's band, from back to front.</summary>
    const int L_LAMP = 8, L_HALO = 9, L_CORE = 10, L_SPARK = 11, L_BIT = 12, L_FLASH = 13;

    /// <summary>Pixels that the board's effects reach to either side of its middle, and above the ground.</summary>
    const float REACH = 110, TOP = 220;

    /// <summary>Pixels from a small lamp's corner to its middle.</summary>
    const float LAMP_MIDDLE = 2.5f;

    /// <summary>On the long board, heights of the light that its lamps give and of the floodlight.</summary>
    const float GLOW_HEIGHT = 48, FLOOD_HEIGHT = 95;

    /// <summary>Number of small lamps that shine as bright as one crest lamp.</summary>
    const int CREST_LIGHT = 12;

    /// <summary>Number of lit small lamps from which the board's light grows no brighter.</summary>
    const float FULL_LIGHT = 60;

    // Pictures of the small lamps, and of the crest lamps, which the code calls halves: lit and broken ones.
    readonly SpriteRenderer[] lampSr = new SpriteRenderer[LAMPS], brokenSr = new SpriteRenderer[LAMPS];
    readonly SpriteRenderer[] halfSr = new SpriteRenderer[HALVES], halfBrokenSr = new SpriteRenderer[HALVES];

    /// <summary>Radians by which each small lamp's flicker is ahead, so that they don't flicker in step.</summary>
    readonly float[] phase = new float[LAMPS];

    void MakeLamps()
    {
        for (int i = 0; i < LAMPS; i++)
        {
            lampSr[i] = Layer("lamp", World.UnlitMaterial, L_LAMP, Tex.One("day_board_lamp"));
            brokenSr[i] = Layer("broken", World.LitMaterial, L_LAMP, Tex.One("day_board_lamp_broken"));
            phase[i] = Vary(0, 6.28f);
        }
        for (int i = 0; i < HALVES; i++)
        {
            halfSr[i] = Layer("half", World.UnlitMaterial, L_LAMP);
            halfBrokenSr[i] = Layer("halfBroken", World.LitMaterial, L_LAMP);
        }
    }

    SpriteRenderer Layer(string name, Material material, int order, Sprite sprite = null) =>
        Spr.Object.AddSprite(name, material, Band + order, sprite, shown: false);

    /// <summary>Sets lamps, pictures and lights up for the long board, or for the short one of a month.</summary>
    void Shape()
    {
        (lamps, lift) = month ? (MONTH_LAMPS, MONTH_LIFT) : (LAMPS, 0);
        SetSheet(Tex.Frames(Sheet("")));
        for (int i = 0; i < LAMPS; i++)
        {
            lampSr[i].Object.LocalPosition = brokenSr[i].Object.LocalPosition =
                new(Centre(i).X - CX, GROUND - Centre(i).Y - 0.5f);
            lampSr[i].Enabled = brokenSr[i].Enabled = brokenSmall[i] = false;
        }
        for (int i = 0; i < HALVES; i++)
            (halfSr[i].Sprite, halfBrokenSr[i].Sprite) = (Tex.One(Sheet("_half") + i), Tex.One(Sheet("_half_broken") + i));
        glowLight.Object.LocalPosition = new(0, GLOW_HEIGHT - lift / 2);
        floodLight.Object.LocalPosition = new(0, FLOOD_HEIGHT - lift);
    }

    /// <summary>The middle of a small lamp's core of three by three pixels.</summary>
    Vector2 Centre(int lamp)
    {
        var (row, column) = Math.DivRem(lamp, ROW_LAMPS);
        return new(LAMP_X0 + LAMP_MIDDLE + LAMP_STEP * column + (column >= ROW_LAMPS / 2 ? GROUP_GAP : 0),
            LAMP_Y0 + LAMP_MIDDLE + lift + LAMP_STEP * row);
    }

    /// <summary>Returns the middle and the radius of a crest lamp.</summary>
    (Vector2 At, float R) Half(int crest) => (OnThisBoard(HALF[crest].At), HALF[crest].Radius);

    /// <summary>Returns where a place on the long board's upper part is on this one: on the short board it lies lower.</summary>
    Vector2 OnThisBoard(Vector2 at) => new(at.X, at.Y + lift);

    /// <summary>Returns where a place on the board is in the world.</summary>
    Vector2 InWorld(Vector2 at) => new(X + at.X - CX, GROUND - at.Y - hop);

    void Draw(float t, World w)
    {
        SwitchLamps();
        float lit = Maths.Clamp01((CREST_LIGHT * halves + small) / FULL_LIGHT);
        glowLight.Intensity = POP_LIGHT * popGlow * popGlow + 0.9f * LightCore.LightK(X) * lit;
        glowLight.Enabled = glowLight.Intensity > 0.01f;
        DrawSkull(t);
        if (!P.Seen(X - REACH, 0, X + REACH, TOP)) return;
        DrawLamps(t, 1 - w.Daylight);
        DrawIgnition();
        DrawCrests(t, 1 - w.Daylight);
        DrawGrains();
        DrawMachinery(t);
        DrawBits();
    }

    /// <summary>Draws one pixel of the board.</summary>
    void Cell(Vector2 at, Color color, float alpha = 1, int order = L_CORE, bool unlit = true) =>
        P.Rect(InWorld(Maths.Floor(at)), Vector2.One, color.WithAlpha(alpha), Band + order, unlit);

    /// <summary>A pixel of metal, which takes the light that falls on it.</summary>
    void Metal(float gx, float gy, Color color) => Cell(new(gx, gy), color, unlit: false);

    /// <summary>
    /// Draws a soft glow. The added pixel: the board counts a row from its upper edge, the world from its lower one.
    /// </summary>
    void Glow(Vector2 at, float radius, Color color, float alpha, int order = L_CORE) =>
        P.Glow(InWorld(at) + Vector2.UnitY, radius, color.WithAlpha(Maths.Clamp01(alpha)), Band + order);

    /// <summary>Draws a lamp's core of three by three pixels, which is fainter in the corners.</summary>
    void Core(Vector2 centre, Color color, float alpha)
    {
        for (int y = -1; y <= 1; y++)
            for (int x = -1; x <= 1; x++) Cell(centre + new Vector2(x, y), color, x * y == 0 ? alpha : 0.6f * alpha);
    }

    void Ring(Vector2 centre, float radius, float alpha)
    {
        for (int degrees = 0; degrees < 360; degrees += 8)
            Cell(centre + Maths.Direction(degrees * Maths.TO_RADIANS) * radius, BLUE[4], alpha);
    }
}
