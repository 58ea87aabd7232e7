namespace Tarnwel;

/// <summary>
/// The yard in which the colossus was built: one flat picture behind it. That is the final one; "mock" is left over from a sketch.
/// </summary>
public static class YardMock
{
    public const string SHEET = "yard_mock";
    const int ORDER = 4750;

    /// <summary>
    /// Places the yard's picture with its right end at rightX; returns null if it is missing. The error still names the tool of
    /// the sketch; the art tool's ColossusYard paints the picture now.
    /// </summary>
    public static SceneObject Spawn(World w, float rightX)
    {
        if (Tex.Maybe(SHEET) is not [var picture, ..])
        {
            Log.Error("--yard: нет листа yard_mock (tools/sketch_colossus_site --yard-export)");
            return null;
        }
        float width = picture.Rect.W;
        var yard = w.Stage.AddSprite("YardMock", World.LitMaterial, ORDER, picture).Object;
        yard.Position = new(Maths.Round(rightX - width / 2), 0);
        Log.Info($"Макет стройки Колосса: x {Maths.RoundInt(rightX - width)}…{Maths.RoundInt(rightX)}");
        return yard;
    }
}
