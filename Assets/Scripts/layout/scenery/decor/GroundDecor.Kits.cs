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

    /// <summary>A kind of small thing.</summary>
    /// <param name="Weight">How often the thing comes up, compared with the others of its list.</param>
    /// <param name="Front">Whether the thing may stand in front of the walkers.</param>
    /// <param name="Sink">Rows at the bottom of the picture that lie in the ground, such as roots.</param>
    /// <param name="Stem">Whether a growing plant shows its stalk first, and not its tips.</param>
    public readonly record struct Piece(string Sheet, float Weight, int Frames = 1, float Fps = 0, bool Front = true,
        int Sink = 0, bool Stem = false);

    // A row of a kit: the sheet, its weight, and for what sways in the wind the number of frames, and how many pass per second.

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
            new("decor_chip_b",    0.5f),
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

    /// <summary>The winter's things. They are tall, to look out of the snow, and so stand behind the walkers.</summary>
    public static readonly Kit Winter = new()
    {
        Title = "Зима",
        Density = 0.45f,
        Pieces =
        [
            new("decor_winter_hummock_a", 5, Front: false),
            new("decor_winter_hummock_b", 2, Front: false),
            new("decor_winter_sapling",   1.5f, Front: false),
            new("decor_winter_straw_a",   4,    16, 14, Front: false),
            new("decor_winter_straw_b",   5,    16, 14, Front: false),
            new("decor_winter_berries",   1.2f, 16, 10, Front: false),
            new("decor_winter_stone_a",   3, Front: false),
            new("decor_winter_stone_b",   2, Front: false),
            new("decor_winter_ice_a",     0.8f, Front: false),
            new("decor_winter_ice_b",     1, Front: false),
            new("decor_winter_ski",       0.3f, Front: false),
            new("decor_winter_lantern",   0.3f, Front: false),
        ],
    };

    public static readonly Kit Islands = new()
    {
        Title = "Острова",
        Density = 0.75f,
        Pieces =
        [
            new("decor_islands_tussock_a", 5,    16, 16),
            new("decor_islands_tussock_b", 5,    16, 16),
            new("decor_islands_tussock_c", 3,    16, 14),
            new("decor_islands_bloom_a",   2,    16, 14),
            new("decor_islands_bloom_b",   2,    16, 14),
            new("decor_islands_sedge",     1.5f, 16, 12),
            new("decor_islands_clover",    4),
            new("decor_islands_pebbles_a", 3),
            new("decor_islands_pebbles_b", 2),
            new("decor_islands_driftwood", 1),
            new("decor_islands_shell",     1),
            new("decor_islands_float",     0.4f),
        ],
    };

    public static readonly Kit Megapolis = new()
    {
        Title = "Мегаполис",
        Density = 0.4f,
        Pieces =
        [
            new("decor_megapolis_weed_a",   4,    16, 14),
            new("decor_megapolis_weed_b",   5,    16, 14),
            new("decor_megapolis_weed_c",   2,    16, 12),
            new("decor_megapolis_paper",    1.5f, 16, 10),
            new("decor_megapolis_rubble_a", 3),
            new("decor_megapolis_rubble_b", 3),
            new("decor_megapolis_plate",    2),
            new("decor_megapolis_glass",    2),
            new("decor_megapolis_can",      1.5f),
            new("decor_megapolis_tyre",     1),
            new("decor_megapolis_cone",     0.8f),
            new("decor_megapolis_case",     0.4f),
            new("decor_megapolis_hydrant",  0.8f),
            new("decor_megapolis_signal",   1, Front: false),
            new("decor_megapolis_vending",  0.3f, Front: false),
            new("decor_megapolis_bicycle",  0.5f, Front: false),
        ],
    };

    /// <summary>An empty kit, for a biome without small things.</summary>
    public static Kit Unpainted(string title) => new() { Title = title };
}
