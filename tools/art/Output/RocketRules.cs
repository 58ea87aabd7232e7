namespace Tarnwel.Art;

/// <summary>
/// Sizes that the game takes for granted. A part whose picture has another size is never handed out by its workshop, and a blight
/// whose picture has another size doesn't grow.
/// </summary>
static class RocketRules
{
    record Rule(string Name, int Width, int Height, bool OrHigher = false);

    static readonly Rule[] Rules =
    [
        new("starship_eng",      124, 89, OrHigher: true),
        new("starship_cmd",      124, 97),
        new("starship_cmd_gate", 124, 97),
        new("starship_nose",     124, 112),
        new("hive_frame",        124, 112),
        new("starship_full",     124, 256),
        new("rocket_blight",     124, 256),
    ];

    /// <summary>What is wrong, a line for each picture.</summary>
    /// <param name="sizes">Sizes of the frames of all pictures that aren't empty.</param>
    public static IEnumerable<string> Broken(Dictionary<string, (int Width, int Height)> sizes)
    {
        foreach (var (name, width, height, orHigher) in Rules)
        {
            string must = $"{name} must be {width} × {height}{(orHigher ? " or higher" : "")}";
            if (!sizes.TryGetValue(name, out var size)) yield return $"{must}, and is missing or blank.";
            else if (size.Width != width || size.Height < height || size.Height > height && !orHigher)
                yield return $"{must}, and is {size.Width} × {size.Height}.";
        }
    }
}
