namespace Tarnwel;

/// <summary>The catalogue of props.</summary>
public static partial class PropKit
{
    public readonly record struct Kind
    {
        /// <summary>The name that saves know it by.</summary>
        public string Name { get; init; }
        public string Title { get; init; }
        public string Sheet { get; init; }

        /// <summary>The sheet of its moving part, empty for none, and where that sits.</summary>
        public string Live { get; init; }
        public float LiveX { get; init; }
        public float LiveY { get; init; }
        public float Fps { get; init; }

        /// <summary>Stands only at rifts, in the forest or at the robots' station.</summary>
        public string Zone { get; init; }

        /// <summary>The biome that it belongs to, or its zone, or "special".</summary>
        public string Category { get; init; }
        public float Width { get; init; }
        public float Height { get; init; }

        /// <summary>It strikes at heroes.</summary>
        public bool Alien { get; init; }
    }

    [Unbuilt] public static readonly Kind[] Kinds = [];

    /// <summary>The first kind of all for an unknown name, so compare the name.</summary>
    [Unbuilt] public static Kind Find(string name) => default;
    [Unbuilt] public static List<Kind> Of(string category) => [];
}
