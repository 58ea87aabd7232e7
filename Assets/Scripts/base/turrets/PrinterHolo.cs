namespace Tarnwel;

/// <summary>The hologram over a turret's printer.</summary>
public static partial class PrinterHolo
{
    /// <summary>Shows the subject as far as the screen is open; paints it itself when there is no renderer for it.</summary>
    [Unbuilt]
    public static void Draw(Vector2 at, float screenK, Sprite subject, bool iron, float seed, int band, float blink,
        SpriteRenderer sr) { }
}
