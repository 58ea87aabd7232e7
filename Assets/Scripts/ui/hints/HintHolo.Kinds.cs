namespace Tarnwel;

public sealed partial class HintHolo
{
    /// <summary>
    /// What a hologram shows, in the order of the pictures on its sheet. All after Tree are controls.
    /// For boosting: Shift, TouchTwice, PadXbox and PadPs (both triggers), PadLeft… and PadRight… (the one trigger of a player
    /// who holds half a pad). For walking: Walk…, TouchSides, Stick (on a touchscreen it also boosts). For the energy beam: Down…,
    /// TouchMiddle, PadFace…, PadCross (the direction cross, on the left half of a pad).
    /// </summary>
    public enum Kind
    {
        Rocket,
        Spade,
        Can,
        Harvest,
        Tree,
        Shift,
        PadXbox,
        PadPs,
        Walk,
        Down,
        Stick,
        PadFace,
        PadFaceXbox,
        PadFacePs,
        WalkLetters,
        DownLetter,
        PadLeftXbox,
        PadRightXbox,
        PadLeftPs,
        PadRightPs,
        PadCross,
        TouchSides,
        TouchMiddle,
        TouchTwice,
    }

    public static readonly Color GREEN = new(0.35f, 1, 0.55f), CYAN = new(0.55f, 0.9f, 1), BLUE = new(0.38f, 0.68f, 1);

    /// <summary>How far the brightest pixels of a control's picture turn white.</summary>
    const float WHITE = 0.45f;

    const string SHEET = "hint_holo";

    [Lasting(Because.CACHE)] static readonly Dictionary<Kind, Texture[]> previews = [];

    /// <summary>
    /// Returns the colour of a kind: white keeps the rocket's own colours, hints for the tree are green, and controls are blue.
    /// </summary>
    public static Color ColorOf(Kind kind) => kind == Kind.Rocket ? Color.White : kind <= Kind.Tree ? GREEN : BLUE;

    /// <summary>Colour of the cone of light in which the hologram stands.</summary>
    public static Color LightOf(Kind kind) => kind == Kind.Rocket ? CYAN : ColorOf(kind);

    /// <summary>How far a hologram's brightest pixels turn white, 0 to 1.</summary>
    public static float WhiteOf(Kind kind) => kind <= Kind.Tree ? 0 : WHITE;

    /// <summary>Returns a pixel of the sheet as it shines at a brightness from 0 to 1.</summary>
    /// <param name="white">How far the brightest pixels turn white, 0 to 1.</param>
    public static Color Shade(Color pixel, Color color, float strength, float white)
    {
        float light = 0.6f + 0.55f * strength, whiten = white * strength * strength;
        float Channel(float own, float tint) => Maths.LerpUnclamped(Math.Min(1, own * tint * light), 1, whiten);
        float alpha = Maths.Clamp01(0.3f + 0.75f * strength);
        return new(Channel(pixel.R, color.R), Channel(pixel.G, color.G), Channel(pixel.B, color.B), alpha);
    }

    /// <summary>Reads a kind's pictures one after the other, each from its bottom row up; null if the sheet is missing.</summary>
    static Color32[] ReadFrames(Kind kind)
    {
        var sheet = Tex.Raw(SHEET);
        if (!Tex.Read(sheet, out var all)) return null;
        var frames = new Color32[FRAMES * SIDE * SIDE];
        for (int i = 0; i < frames.Length; i++)
        {
            int column = ((int)kind * FRAMES + i / (SIDE * SIDE)) * SIDE + i % SIDE, row = i / SIDE % SIDE;
            if (column < sheet.Width && row < sheet.Height) frames[i] = all[row * sheet.Width + column];
        }
        return frames;
    }

    /// <summary>Returns a kind's pictures as still textures, in the hologram's colours; null if the sheet is missing.</summary>
    public static Texture[] Preview(Kind kind)
    {
        if (previews.TryGetValue(kind, out var known)) return known;
        if (ReadFrames(kind) is not { } frames) return null;
        Color32 Still(Color32 px, int row) =>
            px.A == 0 ? default : Shade(px, ColorOf(kind), px.A / 255f * Scanline(SIDE - 1 - row), WhiteOf(kind));
        return previews[kind] = [.. Enumerable.Range(0, FRAMES)
            .Select(frame => Texture.Painted(SHEET, SIDE, SIDE, (x, y) => Still(frames[(frame * SIDE + y) * SIDE + x], y)))];
    }
}
