namespace Tarnwel;

/// <summary>Makes a plain rectangle look like a part of a slider or a scrollbar, with stepped corners.</summary>
public sealed partial class UiSkin : Component
{
    /// <summary>Track, fill and knob make up a slider; rail and thumb a scrollbar.</summary>
    public enum Shape { Track, Fill, Knob, Rail, Thumb }

    readonly List<(Image Art, float Tone)> parts = [];
    Image body;

    /// <summary>Whether the element's own rectangle is painted; otherwise it only catches the pointer.</summary>
    bool bodyPaints;

    /// <summary>Gives an element a new look, whatever it had before.</summary>
    public static UiSkin Dress(UiObject go, Shape shape, Color color)
    {
        var skin = go.GetOrAdd<UiSkin>();
        skin.Build(shape, color);
        return skin;
    }

    void Build(Shape shape, Color color)
    {
        foreach (var part in parts)
            if (part.Art.Lives()) part.Art.Object.DiscardNow();
        parts.Clear();
        body = Object.Get<Image>();
        bodyPaints = shape is Shape.Track or Shape.Fill;
        if (!bodyPaints && body.Lives()) body.Color = SettingsMenu.CLEAR;
        foreach (var piece in PIECES)
            if (piece.Shape == shape) Add(piece);
        Paint(color);
    }

    void Add(in Piece piece)
    {
        var part = SettingsMenu.Panel((UiObject)Object, piece.Name, Color.White);
        SettingsMenu.Fill(part, piece.From, piece.To, piece.Low, piece.High);
        // The rail's pieces are drawn behind the thumb.
        if (piece.Shape == Shape.Rail) part.Index = 0;
        var art = part.Get<Image>();
        art.CatchesPointer = false;
        parts.Add((art, piece.Tone));
    }

    public void Paint(Color color)
    {
        foreach (var (art, tone) in parts)
            if (art.Lives()) art.Color = Tone(color, tone);
        if (bodyPaints && body.Lives()) body.Color = color;
    }

    /// <summary>Makes a colour lighter for positive k, darker for negative.</summary>
    static Color Tone(Color c, float k) =>
        (k > 0 ? Color.Lerp(c, Color.White, k) : Color.Lerp(c, Color.Black, -k)) with { A = c.A };
}
