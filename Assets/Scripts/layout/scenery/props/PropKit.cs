namespace Tarnwel;

/// <summary>The catalogue of props.</summary>
public static class PropKit
{
    public readonly record struct Kind
    {
        /// <summary>Name of the kind in saved parties.</summary>
        public string Name { get; init; }
        public string Title { get; init; }
        public string Sheet { get; init; }

        /// <summary>Sheet of the prop's moving part, empty for none.</summary>
        public string Live { get; init; }

        /// <summary>Pixels from the prop's foot to the pivot of the moving part's sheet; 0 for most.</summary>
        public float LiveX { get; init; }
        public float LiveY { get; init; }

        /// <summary>Frames per second of the moving part.</summary>
        public float Fps { get; init; }

        /// <summary>
        /// Where the prop stands: beside caves ("rift"), in the forest ("forest"), behind the titan's shaft ("station"), or on all
        /// other ground (empty).
        /// </summary>
        public string Zone { get; init; }

        /// <summary>Key of the only biome that has the prop, or its zone, or "special" for one with a place of its own.</summary>
        public string Category { get; init; }
        public float Width { get; init; }
        public float Height { get; init; }

        /// <summary>True for a prop that strikes at heroes.</summary>
        public bool Alien { get; init; }
    }

    /// <summary>Fps of a prop without a moving part, where it has no effect.</summary>
    const float STILL_FPS = 10;

    /// <summary>The kinds, sorted by name.</summary>
    public static readonly Kind[] Kinds =
    [
        .. new[]
        {
            All(PropKitData.Wastes, "wastes"), All(PropKitData.Desert, "desert"), All(PropKitData.Special, "special"),
            All(PropKitData.Forest, "forest", zone: "forest"), All(PropKitData.Rift, "rift", zone: "rift", alien: true),
            All(PropKitData.Station, "station", zone: "station"),
        }.SelectMany(static kinds => kinds).OrderBy(static kind => kind.Name, StringComparer.Ordinal),
    ];

    /// <summary>Returns the kind with this name. For an unknown name it is the first kind of all, so compare the name.</summary>
    public static Kind Find(string name)
    {
        foreach (var kind in Kinds)
            if (kind.Name == name) return kind;
        return Kinds[0];
    }

    public static List<Kind> Of(string category) => [.. Kinds.Where(kind => kind.Category == category)];

    static IEnumerable<Kind> All(PropKitData.Row[] rows, string category, string zone = "", bool alien = false) =>
        rows.Select(row => new Kind
        {
            Name = row.Name, Title = row.Title, Sheet = "prop_" + row.Name, Live = row.Fps > 0 ? $"prop_{row.Name}_live" : "",
            Zone = zone, Category = category, LiveX = row.X, LiveY = row.Y, Fps = row.Fps > 0 ? row.Fps : STILL_FPS,
            Width = row.Width, Height = row.Height, Alien = alien,
        });
}
