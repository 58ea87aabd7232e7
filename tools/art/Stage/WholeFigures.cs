namespace Tarnwel.Art;

/// <summary>Which parts make a robot or a creature, and where they sit: as in the game's RobotParts and AlienParts.</summary>
static class WholeFigures
{
    /// <summary>A part, and where the next one sits on it: pixels above its foot and to the right of it.</summary>
    readonly record struct Link(string Sheet, int Up = 0, int X = 0);

    /// <summary>Parts that go together. A body takes the head at its own index, or the only head there is.</summary>
    sealed record Family(Link[] Chassis, Link[] Bodies, string[] Heads);

    static readonly Family[] Families =
    [
        new([new("chassis_biped", Up: 19), new("chassis_hexapod", Up: 14), new("chassis_worker_tracks", Up: 17),
                new("chassis_worker_hover", Up: 18), new("chassis_worker_wheels", Up: 18)],
            [new("body_worker_hammer", Up: 15), new("body_worker_drill", Up: 15), new("body_worker_welder", Up: 15)],
            ["head_worker", "head_worker_miner", "head_worker_repair"]),
        new([new("chassis_garden_legs", Up: 20), new("chassis_garden_spider", Up: 11), new("chassis_garden_tracks", Up: 13),
                new("chassis_garden_hover", Up: 9), new("chassis_garden_wheels", Up: 10)],
            [new("body_garden_spade", Up: 23), new("body_garden_can", Up: 15), new("body_garden_tentacles", Up: 15)],
            ["head_gardener"]),
        new([new("chassis_chicken", Up: 21), new("chassis_soldier_spider", Up: 14), new("chassis_tracks", Up: 16),
                new("chassis_jet", Up: 18), new("chassis_soldier_wheels", Up: 17)],
            [new("body_soldier_mg", Up: 22), new("body_soldier_rocket", Up: 22), new("body_soldier_laser", Up: 22)],
            ["head_soldier"]),
        new([.. Each("chassis_boogie_", up: 0, x: 1, "legs", "crawl", "hop", "tentacles")],
            [.. Each("body_boogie_", up: 2, x: 4, "hunch", "sack", "spike")], ["head_boogie"]),
        new([.. Each("chassis_gorilla_", up: 0, x: 0, "knuckle", "stump", "hover")],
            [.. Each("body_gorilla_", up: 4, x: 2, "arms", "shell", "thrower")], ["head_gorilla"]),
    ];

    static IEnumerable<Link> Each(string prefix, int up, int x, params string[] kinds) =>
        kinds.Select(kind => new Link(prefix + kind, up, x));

    /// <summary>
    /// Name of the part that a sheet shows in a movement, as chassis_biped for chassis_biped_turn; any other sheet's own name.
    /// </summary>
    static string PartIn(string sheet) => Families
        .SelectMany(f => f.Chassis.Concat(f.Bodies).Select(link => link.Sheet).Concat(f.Heads))
        .Where(part => $"{sheet}_".StartsWith($"{part}_", StringComparison.Ordinal) && !sheet.Contains("_new"))
        .MaxBy(part => part.Length) ?? sheet;

    /// <summary>Whether a sheet shows a movement of a part that has another sheet for itself.</summary>
    public static bool IsMovement(Sheet sheet) => PartIn(sheet.Name) != sheet.Name;

    /// <summary>A whole figure in which this frame of a sheet is a part; other sheets stand alone.</summary>
    /// <param name="variant">Chooses among the parts that go with it.</param>
    public static Figure With(Sheet sheet, int frame, int variant)
    {
        string name = PartIn(sheet.Name);
        foreach (var (chassis, bodies, heads) in Families)
        {
            int leg = Array.FindIndex(chassis, l => l.Sheet == name), trunk = Array.FindIndex(bodies, l => l.Sheet == name);
            int face = Array.IndexOf(heads, name);
            if (leg < 0 && trunk < 0 && face < 0) continue;
            if (trunk < 0) trunk = face >= 0 && heads.Length > 1 ? face : variant % bodies.Length;
            Link below = chassis[leg < 0 ? variant % chassis.Length : leg], body = bodies[trunk];
            Figure.Part Part(string part, int x, int up) =>
                part == name ? new(sheet, x, up, frame) : new(Figure.SheetNamed(part), x, up);
            Figure.Part[] parts = [Part(below.Sheet, x: 0, up: 0), Part(body.Sheet, below.X, below.Up),
                Part(heads[trunk % heads.Length], below.X + body.X, below.Up + body.Up)];
            // A body that turns is drawn with its head.
            return new(name == body.Sheet && sheet.Name.EndsWith("_turn", StringComparison.Ordinal) ? parts[..2] : parts);
        }
        return new([new(sheet, Frame: frame)]);
    }
}
