namespace Tarnwel.Art;

/// <summary>The five tiles of a biome's land, in the measures at which the game hangs them up.</summary>
static class Soil
{
    /// <summary>The ground reaches down to where the game's plain fill begins.</summary>
    const int Wide = 640, Depth = 140, Grass = 12;

    /// <summary>The foremost ridge: its body goes on below what is seen when the view stands still.</summary>
    const int Crest = 74, Body = 36;

    /// <summary>A plane behind the action. Its heights are above the ground line; it hangs from its upper edge.</summary>
    public static Sheet Plane(string name, int height, Action<Canvas> paint) => new(name, Wide, height, 1, (0, 0), (c, _) => paint(c), true) { Pivot = (0, height) };

    /// <summary>The cut through the ground that the action stands on, with room for grass above the line.</summary>
    public static Sheet Cut(string name, Action<Canvas> paint) => new(name, Wide, Depth + Grass, 1, (0, Depth), (c, _) => paint(c), true);

    /// <summary>The dark ridge before the action.</summary>
    public static Sheet Ridge(string name, Action<Canvas> paint, int tone = Ramp.Shadow) => new(name, Wide, Crest + Body, 1, (0, Body), (c, _) =>
    {
        paint(c);
        for (int x = 0; x < Wide; x++)
            for (int y = -Body; y < 0; y++)
                if (c.Cell(x, Body, out _) is { } ramp) c.Dot(x, y, ramp, Ground.Roll(x, 22, y * .16f, 52) > .66f ? tone - 1 : tone);
    }, true) { Pivot = (0, Crest + Body) };

    /// <summary>Every row of the ground, from its lowest to the one below the line.</summary>
    public static IEnumerable<int> Rows => Enumerable.Range(-Depth, Depth);
}
