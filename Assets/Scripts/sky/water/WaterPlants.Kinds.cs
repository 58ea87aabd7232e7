namespace Tarnwel;

// What grows at the water. The shore is divided into cells; a cell's number decides about its plants.
public partial class WaterPlants
{
    /// <summary>
    /// Numbers of a cell's random draws for standing plants: whether there is one, its kind, its x, whether it is mirrored, and
    /// the frame at which its sway begins. VARIANT is the draw for the variant of any plant.
    /// </summary>
    const int STAND_THERE = 1, STAND_KIND = 2, STAND_WHERE = 3, STAND_FLIP = 4, STAND_PHASE = 5, VARIANT = 6;

    /// <summary>
    /// Numbers of a cell's random draws for floating leaves: whether there are any, their kind, their x, how far below the
    /// shoreline they are drawn, and whether they are mirrored.
    /// </summary>
    const int FLAT_THERE = 11, FLAT_KIND = 12, FLAT_WHERE = 13, FLAT_OUT = 14, FLAT_FLIP = 15;

    /// <summary>
    /// Numbers of a cell's random draws for hanging roots: whether there are any, their kind, their x, and whether they are
    /// mirrored.
    /// </summary>
    const int OVER_THERE = 21, OVER_KIND = 22, OVER_WHERE = 23, OVER_FLIP = 24;

    /// <summary>The part of a plant that stands in the water and has foam around it, in pixels.</summary>
    /// <param name="Half">Half its width.</param>
    /// <param name="Depth">How far down the picture it reaches from the shoreline.</param>
    /// <param name="Shift">Distance from the plant's middle, to the right unless the plant is mirrored.</param>
    readonly record struct Foot(float Half, float Depth, float Shift = 0);

    /// <summary>A kind has three variants, and a foot for each or for none.</summary>
    /// <param name="weight">How often the kind grows, compared with the others of its list.</param>
    /// <param name="fps">Frames of swaying per second; 0 for a still picture.</param>
    sealed class Kind(string sheet, float weight, float fps = 0, params Foot[] feet)
    {
        public readonly string[] Sheets = [sheet + "_a", sheet + "_b", sheet + "_c"];
        public readonly float Weight = weight, Fps = fps;
        public readonly Foot[] Feet = feet.Length == 3 ? feet : null;
    }

    static readonly Kind[] STANDING =
    [
        new("water_plant_reed",      5, 10, new(16, 10),         new(15, 10),         new(16.5f, 10)),
        new("water_plant_cattail",   3, 9,  new(10, 5.88f),      new(12.5f, 7.35f),   new(10, 5.88f)),
        new("water_plant_bulrush",   3, 9,  new(10.5f, 6.18f),   new(13, 7.65f),      new(10.5f, 6.18f)),
        new("water_plant_umbrella",  2, 8,  new(9, 5.29f, -1),   new(9, 5.29f, -1),   new(9, 5.29f, -1)),
        new("water_plant_horsetail", 2, 9,  new(8.5f, 5, -0.5f), new(8.5f, 5, -0.5f), new(8.5f, 5, -0.5f)),
        new("water_plant_bells",     2, 9,  new(6, 4.5f),        new(6, 4.5f),        new(6, 4.5f)),
        new("water_plant_mangrove",  1, 6),
    ];

    static readonly Kind[] FLAT = [new("water_flat_pads", 3), new("water_flat_duckweed", 2)];
    static readonly Kind[] OVER = [new("water_over_roots", 1), new("water_over_snag", 1)];

    /// <summary>A random number from 0 to 1 that depends only on the cell and the salt.</summary>
    static float Rnd(int cell, int salt) => Maths.HashBits((uint)cell * 83492791 ^ (uint)salt * 2654435761);

    /// <summary>
    /// Returns which variant of its kind grows in a cell. For leaves 7 is added to the cell and for roots 3, or all plants of a
    /// cell would have the same one.
    /// </summary>
    static int Variant(int cell) => Math.Min(2, (int)(3 * Rnd(cell, VARIANT)));

    static Kind Pick(Kind[] kinds, int cell, int salt)
    {
        float all = 0;
        foreach (var kind in kinds) all += kind.Weight;
        float left = Rnd(cell, salt) * all;
        foreach (var kind in kinds)
            if ((left -= kind.Weight) <= 0) return kind;
        return kinds[^1];
    }
}
