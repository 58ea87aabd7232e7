namespace Tarnwel;

public static partial class LightCore
{
    /// <summary>The lamps painted on one thing, kept bright in the dark.</summary>
    public sealed partial class Lamps
    {
        /// <summary>Brightness of all its lamps, 0 to 1.</summary>
        public float Level = 1;
        public float Shade = 1;
        public Color Hue = Color.White;

        /// <summary>Brightness of the lamps with this tag, 0 to 1.</summary>
        [Unbuilt] public void Set(string tag, float k) { }
    }

    /// <summary>Lights the lamps that these sheets have; none when they have none.</summary>
    /// <param name="offset">So many orders above the thing.</param>
    [Unbuilt] public static Lamps Attach(SpriteRenderer host, int offset, params string[] sheets) => null;
}
