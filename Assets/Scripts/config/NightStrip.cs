namespace Tarnwel;

/// <summary>A row of nights, each with its number of creatures, which the settings editor draws as thermometers.</summary>
public sealed class NightStrip
{
    /// <param name="Night">Number of the night in this biome.</param>
    /// <param name="Today">True for tonight.</param>
    /// <param name="Side">Number of creatures on each side.</param>
    /// <param name="Fill">
    /// How full its thermometer is, 0 to 1. It shows the time, not the creatures: "Night" divided by the latest night shown.
    /// </param>
    public readonly record struct Item(int Night, bool Today, int Side, float Fill);

    public readonly List<Item> Items = [];
    public string Caption;

    /// <summary>Returns a text by which two different strips can be told apart.</summary>
    public string Key() => Caption + string.Concat(Items.Select(item =>
        $"|{item.Night}{(item.Today ? '*' : ' ')}{item.Side}:{Maths.RoundInt(item.Fill * 100)}"));
}
