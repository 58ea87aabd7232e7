namespace Tarnwel;

// The antenna mast on a camel's hump. Kept apart from the tables, as the painting tool compiles those without the engine's sines.
public static partial class CamelData
{
    /// <summary>Pixels from the hump's point in the tables up to the mast's foot, on top of the hump's glass.</summary>
    const float MAST_UP = 10;

    public sealed partial record Sheet
    {
        /// <summary>Place of the mast's foot in each frame; it leans with the hump.</summary>
        public Vector2[] Mast { get; } =
            [.. Hump.Zip(Tilt, static (hump, tilt) => hump + MAST_UP * new Vector2(-Maths.Sin(tilt), Maths.Cos(tilt)))];
    }
}
