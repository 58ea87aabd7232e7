namespace Tarnwel;

// The noise that the water's shader takes its waves from. It is made once.
public partial class Water
{
    /// <summary>Side of the texture in texels.</summary>
    const int NOISE = 256;

    /// <summary>Factor from the difference between the rows above and below a texel to its slope.</summary>
    const float SLOPE_GAIN = 16;

    /// <summary>Range of slopes that a byte holds, from −2.5 to 2.5. Water.glsl multiplies by the same number.</summary>
    const float SLOPE_RANGE = 5;

    [Lasting(Because.CACHE)] static Texture noise, puffNoise;

    static Texture Ripples => noise.Alive() ?? (noise = MakeRipples());

    /// <summary>Noise that makes the edges of the morning fog's puffs on the water ragged.</summary>
    static Texture PuffNoise => puffNoise.Alive() ?? (puffNoise = Fog.MakeNoise());

    /// <summary>
    /// Makes the texture of waves. Red and blue are the heights of wide and of fine waves; green and alpha their slopes.
    /// </summary>
    static Texture MakeRipples()
    {
        float[] wide = Field(seed: 11, lattice: 6, octaves: 3), fine = Field(seed: 23, lattice: 12, octaves: 2);
        var texture = new Texture(NOISE, NOISE, PixelKind.Data)
            { Name = "water_slopes", Filter = Filtering.Smooth, Repeat = true };
        var pixels = texture.Pixels;
        for (int i = 0; i < pixels.Length; i++) pixels[i] = new Color(wide[i], Slope(wide, i), fine[i], Slope(fine, i));
        texture.Apply(dropCopy: true);
        return texture;

        static float Slope(float[] field, int i) =>
            (field[(i + NOISE) % field.Length] - field[Maths.Repeat(i - NOISE, field.Length)]) * SLOPE_GAIN / SLOPE_RANGE + 0.5f;
    }

    /// <summary>Returns noise from 0 to 1 for each texel: grids of which each is twice as fine and half as strong as the last.</summary>
    /// <param name="lattice">Random heights along each side of the first grid.</param>
    /// <param name="octaves">Number of grids.</param>
    static float[] Field(int seed, int lattice, int octaves)
    {
        var random = new System.Random(seed);
        var field = new float[NOISE * NOISE];
        float all = 2 - 2f / (1 << octaves);
        for (int octave = 0; octave < octaves; octave++)
        {
            var grid = new NoiseGrid(random, lattice << octave);
            for (int i = 0; i < field.Length; i++) field[i] += grid.At(i % NOISE, i / NOISE, NOISE) / (1 << octave) / all;
        }
        return field;
    }
}
