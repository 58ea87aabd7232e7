namespace Tarnwel;

/// <summary>A row of nights, each with its number of creatures, which the settings editor draws as bars.</summary>
public sealed class NightStrip
{
    /// <param name="Night">Its number on the biome.</param>
    /// <param name="Today">It stands for the coming night.</param>
    /// <param name="Side">The creatures a side.</param>
    /// <param name="Fill">The height of its bar: its share of the latest night shown.</param>
    public readonly record struct Item(int Night, bool Today, int Side, float Fill);

    public readonly List<Item> Items = [];
    public string Caption;

    /// <summary>Changes whenever the picture does.</summary>
    public string Key() => Caption + string.Concat(Items.Select(item =>
        $"|{item.Night}{(item.Today ? '*' : ' ')}{item.Side}:{Maths.RoundInt(item.Fill * 100)}"));
}
