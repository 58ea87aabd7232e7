namespace Tarnwel;

public static partial class Layout
{
    /// <summary>
    /// A silhouette: for each column of pixels the lowest solid one. What stands lower than that can be seen under it.
    /// </summary>
    public sealed partial class Bulk
    {
        /// <summary>Stands for every title among those that it may stand behind.</summary>
        public const string ANY = "*";

        public string Title;

        /// <summary>Where it stands.</summary>
        public float Offset;

        /// <summary>The titles of things that it may stand behind.</summary>
        public List<string> Behind;

        /// <summary>Buildings aren't among them, though any other thing may be.</summary>
        public bool NoBuildings;
        public bool Prop, Building;
        public float Top;

        [Unbuilt] public int Width => 0;
        [Unbuilt] public float Lo => Offset;
        [Unbuilt] public float Hi => Offset;

        /// <summary>Its ends seen from where it stands.</summary>
        [Unbuilt] public float LocalLo => 0;
        [Unbuilt] public float LocalHi => 0;

        [Unbuilt] public static Bulk Of(string title, params Rect[] rects) => new() { Title = title };

        /// <summary>Sprites with the places of their pivots.</summary>
        [Unbuilt] public static Bulk OfSprites(string title, params (Sprite sprite, float x)[] parts) => new() { Title = title };

        [Unbuilt] public bool Allows(Window window) => true;
        [Unbuilt] public bool Hides(Window window) => false;
    }
}
