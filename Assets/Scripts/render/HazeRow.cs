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

    /// <summary>The stretches of ground that are in view. No two of them touch: both pictures would blend there.</summary>
    readonly List<(float From, float To)> seen = [];

    /// <summary>The row's pictures: one for each stretch, and those that were needed earlier.</summary>
    readonly List<SpriteRenderer> shown = [];

    /// <summary>Shows the row in all views, or hides it if the colour is clear.</summary>
    /// <param name="half">Half the width of the first view.</param>
    /// <param name="drift">Pixels that the wind has carried the row.</param>
    /// <param name="windows">The middle and half the width of further views, if there are any.</param>
    public void Draw(World w, float half, float drift, Color color, IReadOnlyList<(float X, float Half)> windows = null)
    {
        seen.Clear();
        See(w.ViewX, half);
        if (w.Second2 is { } second) See(second.Object.Position.X, second.HalfWidth);
        for (int i = 0; i < windows?.Count; i++) See(windows[i].X, windows[i].Half);
        while (shown.Count < seen.Count) shown.Add(null);
        for (int i = 0; i < shown.Count; i++)
            if (i < seen.Count) Show(i, seen[i].From, seen[i].To, drift, color);
            else shown[i].Alive()?.Enabled = false;
    }

    /// <summary>Adds what a view shows, joined with all that it touches.</summary>
    void See(float x, float half)
    {
        float from = x - half - step, to = x + half + step;
        for (int i = seen.Count - 1; i >= 0; i--)
        {
            if (from > seen[i].To || to < seen[i].From) continue;
            (from, to) = (Math.Min(from, seen[i].From), Math.Max(to, seen[i].To));
            seen.RemoveAt(i);
        }
        seen.Add((from, to));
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
