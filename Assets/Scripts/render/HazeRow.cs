namespace Tarnwel;

/// <summary>
/// A row of clouds along the ground, at even distances and of one colour. They are mixed in one draw, since a sprite for
/// each would blend over every pixel some eight times.
/// </summary>
/// <param name="order">Sorting order.</param>
/// <param name="step">Pixels from one cloud's place in the row to the next.</param>
/// <param name="mist">Whether the clouds are long banks of mist, not billows of dust.</param>
/// <param name="shape">Gives the cloud that belongs to a place in the row, in pixels, at a time in seconds.</param>
sealed class HazeRow(SceneObject owner, int order, float step, bool mist, Func<float, float, HazeRow.Cloud> shape)
{
    /// <summary>A cloud's middle and radii in pixels: x counts from its place in the row, y is the world's.</summary>
    public readonly record struct Cloud(float X, float Y, float RadiusX, float RadiusY);

    /// <summary>Maximum number of clouds in a row. The shader, HazeRow.glsl, has room for as many.</summary>
    const int MOST = 128;

    /// <summary>Number of places beyond an edge from which a cloud still reaches inside, as in HazeRow.glsl.</summary>
    const int REACH = 3;

    static readonly int CloudsId = Shaders.Id("_Clouds"), RowId = Shaders.Id("_Row");

    readonly Vector4[] clouds = new Vector4[MOST];

    /// <summary>The row's picture in the first view; and in the second view, if that shows another part of the world.</summary>
    readonly SpriteRenderer[] shown = new SpriteRenderer[2];

    /// <summary>Shows the row in all views, or hides it if the colour is clear.</summary>
    /// <param name="half">Half the width of the first view.</param>
    /// <param name="drift">Pixels that the wind has carried the row.</param>
    public void Draw(World w, float half, float drift, Color color)
    {
        float x = w.ViewX, from = x - half - step, to = x + half + step, secondFrom = 0, secondTo = 0;
        bool apart = false;
        if (w.Second2 is { } second)
        {
            float other = second.Object.Position.X, reach = second.HalfWidth + step;
            (secondFrom, secondTo) = (other - reach, other + reach);
            apart = secondFrom > to || secondTo < from;
            if (!apart) (from, to) = (Math.Min(from, secondFrom), Math.Max(to, secondTo));
        }
        Show(0, from, to, drift, color);
        Show(1, secondFrom, secondTo, drift, apart ? color : default);
    }

    public void Hide()
    {
        foreach (var row in shown) row.Alive()?.Enabled = false;
    }

    void Show(int i, float from, float to, float drift, Color color)
    {
        if (color.A <= 0)
        {
            shown[i].Alive()?.Enabled = false;
            return;
        }
        if (!shown[i].Lives())
            shown[i] = owner.AddSprite("haze", Assets.Load<Material>("Materials/HazeRow"), order, PixelSparks.Pixel(default));

        float first = MathF.Floor((from - drift) / step - REACH) * step;
        int count = Math.Min(Maths.CeilInt((to - drift - first) / step) + REACH + 1, MOST);
        float bottom = float.PositiveInfinity, top = float.NegativeInfinity;
        for (int n = 0; n < count; n++)
        {
            float place = first + n * step;
            var cloud = shape(place, WorldTime.Now);
            clouds[n] = new(place + drift + cloud.X, cloud.Y, 1 / cloud.RadiusX, 1 / cloud.RadiusY);
            (bottom, top) = (Math.Min(bottom, cloud.Y - cloud.RadiusY), Math.Max(top, cloud.Y + cloud.RadiusY));
        }
        var row = shown[i];
        (row.Enabled, row.Color) = (true, color);
        (row.Object.Position, row.Object.Scale) = (new(from, bottom), new(to - from, top - bottom));
        row.Values.Set(CloudsId, clouds.AsSpan(0, count));
        // The row's start and step, by which the material finds the few clouds near a pixel; their kind, and their drift.
        row.Values.Set(RowId, new Vector4(first + drift, step, mist ? 1 : 0, drift));
    }
}
