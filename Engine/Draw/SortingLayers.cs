namespace Tarnwel.Engine;

/// <summary>The sorting layers, from the back to the front.</summary>
static class SortingLayers
{
    /// <summary>
    /// The first layer of hot air and other haze, which bends what is seen through it. The picture behind is copied for that before
    /// this layer is drawn.
    /// </summary>
    public const int HAZE = 1;

    static readonly string[] names = ["Default", "Haze", "HazeFront"];

    /// <summary>An unknown layer counts as "Default".</summary>
    public static int Find(string name) => Math.Max(0, Array.IndexOf(names, name));
    public static string Name(int layer) => names[layer];

    /// <summary>Layer and order as one number, to compare things by: higher is more in front.</summary>
    public static uint Rank(int layer, int order)
    {
        const int MOST = 0xffff;
        return (uint)layer << 17 | (uint)(Math.Clamp(order, -MOST, MOST) + MOST);
    }

    public static int LayerOf(uint rank) => (int)(rank >> 17 & 3);
}
