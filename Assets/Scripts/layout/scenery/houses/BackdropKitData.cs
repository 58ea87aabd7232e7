namespace Tarnwel;

/// <summary>
/// The modules that ruined houses are put together from. Their sheets are named "bk_" and the module's name. BackdropBuilder
/// counts on their sizes and numbers of pictures.
/// </summary>
public static class BackdropKitData
{
    /// <summary>A module: the number of its pictures, and their width and height in pixels.</summary>
    /// <param name="AX">
    /// Column, from the left, of the pixel that lies on the wall or the roof. Only what hangs on walls is placed by it.
    /// </param>
    /// <param name="AY">Row of that pixel, from the top.</param>
    public readonly record struct Module(int Frames, int W, int H, int AX = 0, int AY = 0);

    /// <summary>Widths in pixels of the storeys of honeycomb houses and spires.</summary>
    static readonly int[] CombWidths = [72, 120, 144, 168, 192], SpireWidths = [56, 64, 72, 80, 88];

    /// <summary>What stands on roofs. The middle of its lowest row lies on the roof.</summary>
    static readonly (string name, int w, int h)[] Roof =
    [
        ("ac_group",    66, 20),
        ("bulb",        28, 36),
        ("coil",        32, 44),
        ("crane",       80, 64),
        ("dish",        44, 44),
        ("emblem",      60, 76),
        ("mast",        60, 132),
        ("pipe_loop",   32, 20),
        ("shack",       52, 44),
        ("solar",       68, 24),
        ("sphere_tank", 32, 40),
        ("tank",        40, 40),
        ("vent_l",      14, 36),
        ("vent_s",      14, 22),
        ("whip_l",      18, 84),
        ("whip_m",      18, 56),
        ("whip_s",      18, 36),
    ];

    /// <summary>What is fixed to walls, a picture for either side. ay: as in Module.</summary>
    static readonly (string name, int w, int h, int ay)[] Side =
    [
        ("ac",          28, 26,  19),
        ("ac2",         28, 48,  41),
        ("antenna",     24, 56,  51),
        ("cage",        32, 28,  25),
        ("dish_broken", 48, 40,  33),
        ("dish_l",      52, 44,  37),
        ("dish_m",      44, 36,  29),
        ("dish_s",      36, 28,  21),
        ("duct",        12, 36,  0),
        ("lamp",        20, 16,  4),
        ("pod_block",   60, 126, 100),
        ("pod_capsule", 80, 34,  25),
        ("sign",        44, 32,  16),
        ("sphere",      44, 32,  14),
    ];

    /// <summary>All modules by name.</summary>
    [Lasting(Because.CATALOG)]
    public static readonly Dictionary<string, Module> All = Build();

    static Dictionary<string, Module> Build()
    {
        var all = new Dictionary<string, Module>
        {
            ["comb_base_72"]    = new(1, 72,  96),
            ["comb_base_168"]   = new(5, 168, 96),
            ["comb_base_192"]   = new(5, 192, 96),
            ["spire_ring"]      = new(4, 120, 36),
            ["spire_crown"]     = new(3, 128, 200),
            ["spire_plinth"]    = new(1, 160, 92, AX: 80, AY: 91),
            ["facade_banner_0"] = new(1, 36,  70, AX: 18),
            ["facade_banner_1"] = new(1, 44,  90, AX: 22),
            ["facade_louver"]   = new(1, 25,  36),
        };
        foreach (int w in CombWidths)
        {
            all["comb_floor_" + w] = new(Frames: 8, w, H: 36);
            all["comb_band_" + w] = new(Frames: 1, w + 8, H: 10);
            all["comb_roof_" + w] = new(Frames: 1, w + 12, H: 14);
            all["comb_ruin_" + w] = new(Frames: 2, w + 16, H: 88);
        }
        foreach (int w in SpireWidths) all["spire_floor_" + w] = new(Frames: 7, w + 20, H: 48);
        foreach (int n in BackdropBuilder.STRUTS)
        {
            all["strut_L_" + n] = new(Frames: 1, 2 * n + 2, n + 3, AX: 2 * n + 1);
            all["strut_R_" + n] = new(Frames: 1, 2 * n + 2, n + 3);
        }
        foreach (var (name, w, h) in Roof) all["roof_" + name] = new(Frames: 1, w, h, AX: w / 2, AY: h - 1);
        foreach (var (name, w, h, ay) in Side)
        {
            // On a left wall a thing ends at the wall, but a sphere hangs in front of it.
            all[$"side_{name}_L"] = new(Frames: 1, w, h, AX: name == "sphere" ? 0 : w - 1, ay);
            all[$"side_{name}_R"] = new(Frames: 1, w, h, AX: 0, ay);
        }
        return all;
    }
}
