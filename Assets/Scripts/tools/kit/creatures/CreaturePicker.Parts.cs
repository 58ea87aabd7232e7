namespace Tarnwel;

// A creature put together from chosen parts.
public static partial class CreaturePicker
{
    /// <summary>Returns the choices that make up a creature of this kind; empty if it comes in one form only.</summary>
    public static List<AssemblyMenu.Step> Steps(Bestiary.Card card)
    {
        if (card?.Alien is { } alien) return [Step("Тело", alien.Bodies), Step("Ходовая", alien.Chassis)];
        if (card?.Beast is not { Gears.Count: > 0 } beast) return [];
        return [new(beast.Walk == "fly" ? "Крыло" : "Ходовая",
            [.. beast.Gears.Select(gear => Option(gear.Title, beast.Sheet(gear, beast.Walk)))])];
    }

    static AssemblyMenu.Step Step(string title, IEnumerable<AlienParts.Part> parts) =>
        new(title, [.. parts.Select(part => Option(part.Title, part.Sheet))]);

    static AssemblyMenu.Option Option(string title, string sheet) => new(title, AssemblyMenu.First(sheet));

    /// <summary>
    /// Returns the pictures of the chosen options, from the lowest part up. offset: pixels from the lowest part's place.
    /// </summary>
    /// <param name="picks">For each of the <see cref="Steps"/> the index of the chosen option.</param>
    public static List<(Sprite sprite, Vector2 offset)> Parts(Bestiary.Card card, int[] picks)
    {
        if (card?.Alien is { } alien)
            return
            [
                (AssemblyMenu.First(Chosen(alien.Chassis, picks, step: 1).Sheet), default),
                (AssemblyMenu.First(Chosen(alien.Bodies, picks, step: 0).Sheet), alien.BodyMount),
                (AssemblyMenu.First(alien.Head), alien.HeadMount),
            ];
        if (card?.Beast is not { } beast) return [];
        return [(AssemblyMenu.First(beast.Sheet(Chosen(beast.Gears, picks, step: 0), beast.Walk)), default)];
    }

    static T Chosen<T>(IReadOnlyList<T> options, int[] picks, int step) =>
        options.Count == 0 ? default : options[Math.Clamp(picks?.ElementAtOrDefault(step) ?? 0, 0, options.Count - 1)];
}
