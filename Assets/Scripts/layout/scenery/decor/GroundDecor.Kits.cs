namespace Tarnwel;

public sealed partial class GroundDecor
{
    /// <summary>What lies about in a biome.</summary>
    public sealed class Kit
    {
        public string Title;

        /// <summary>The share of places that carry something.</summary>
        public float Density;
        public Piece[] Pieces = [];
    }

    /// <summary>
    /// A kind of small thing. Its lowest rows may be roots, and it may grow from its stalk in place of its tips.
    /// </summary>
    public readonly record struct Piece(string Sheet, float Weight, int Frames = 1, float Fps = 0, bool Front = true,
        int Sink = 0, bool Stem = false);

    public static readonly Kit First = new()
    {
        Title = "Первоначальный",
        Density = 0.5f,
        Pieces =
        [
            new("decor_mound_a",   5),
            new("decor_mound_b",   4),
            new("decor_mound_c",   2),
            new("decor_grass_a",   5,    16, 18.7f),
            new("decor_grass_b",   4,    16, 18.7f),
            new("decor_grass_c",   2.5f, 16, 16),
            new("decor_reed_a",    1.2f, 16, 10),
            new("decor_reed_b",    0.8f, 16, 10),
            new("decor_pebbles_a", 3),
            new("decor_pebbles_b", 3),
            new("decor_chip_a",    2),
            new("decor_chip_b",    2),
        ],
    };

    public static readonly Kit Desert = new()
    {
        Title = "Пустыня",
        Density = 0.5f,
        Pieces =
        [
            new("decor_desert_mound_a",   5),
            new("decor_desert_mound_b",   4),
            new("decor_desert_mound_c",   2),
            new("decor_desert_thorn_a",   5,    16, 14),
            new("decor_desert_thorn_b",   4,    16, 14),
            new("decor_desert_thorn_c",   2.5f, 16, 12),
            new("decor_desert_reed_a",    1.2f, 16, 8),
            new("decor_desert_reed_b",    0.8f, 16, 8),
            new("decor_desert_pebbles_a", 3),
            new("decor_desert_pebbles_b", 3),
            new("decor_desert_bone",      2),
            new("decor_desert_shell",     2),
        ],
    };

    /// <summary>For a biome without any.</summary>
    public static Kit Unpainted(string title) => new() { Title = title };
}
