namespace Tarnwel;

/// <summary>Tells where a pilot, on foot or in another machine, is near enough to a machine to climb in.</summary>
public static class BoardZone
{
    /// <summary>Thickness of a zone's outline in pixels.</summary>
    const float LINE = 0.5f;
    const int ORDER = 7600;
    static readonly Color EDGE = new(0.3f, 1, 0.45f, 0.9f);

    /// <summary>Whether zones are outlined, for tuning.</summary>
    public static bool Shown => GameConfig.I.highlight.boardZones > 0.5f;

    /// <summary>Returns the area that a picture covers; null while it is hidden.</summary>
    public static Rect? Of(SpriteRenderer picture) => Tex.InkRect(picture);

    /// <summary>Whether two areas overlap sideways. Heights don't count: a cabin may hang above the pilot's head.</summary>
    public static bool Touch(Rect a, Rect? b) => b is { } other && a.X < other.Right && other.X < a.Right;

    /// <summary>Returns the distance between two areas, sideways from middle to middle.</summary>
    public static float Gap(Rect a, Rect b) => Math.Abs(a.Center.X - b.Center.X);

    public static void Draw(Rect? zone)
    {
        if (!Shown || zone is not { } r || Painter.I is not { } painter) return;
        painter.Rect(r.Min, new(r.W, LINE), EDGE, ORDER, unlit: true);
        painter.Rect(new(r.X, r.Top - LINE), new(r.W, LINE), EDGE, ORDER, unlit: true);
        painter.Rect(r.Min, new(LINE, r.H), EDGE, ORDER, unlit: true);
        painter.Rect(new(r.Right - LINE, r.Y), new(LINE, r.H), EDGE, ORDER, unlit: true);
    }
}
