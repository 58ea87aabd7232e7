namespace Tarnwel.Engine;

/// <summary>The sorting layers, from the back to the front.</summary>
static class SortingLayers
{
    /// <summary>
    /// Index in names of the first layer of things that bend or mirror the picture behind them, such as hot air and water. That
    /// picture is copied before this layer is drawn.
    /// </summary>
    public const int HAZE = 1;

    /// <summary>Bits of a rank that hold the order; the layer lies above them.</summary>
    const int ORDER_BITS = 17;

    /// <summary>At most four: a rank has two bits for them.</summary>
    static readonly string[] names = ["Default", "Haze", "HazeFront"];

    /// <summary>An unknown layer counts as "Default".</summary>
    public static int Find(string name) => Math.Max(0, Array.IndexOf(names, name));
    public static string Name(int layer) => names[layer];

    /// <summary>Layer and order as one number, to compare things by: higher is more in front.</summary>
    public static uint Rank(int layer, int order)
    {
        const int MOST = 0xffff;
        return (uint)layer << ORDER_BITS | (uint)(Math.Clamp(order, -MOST, MOST) + MOST);
    }

    public static int LayerOf(uint rank) => (int)(rank >> ORDER_BITS & 3);
}
