namespace Tarnwel;

/// <summary>The palette from which a developer puts robots into the world.</summary>
public static partial class RobotPicker
{
    /// <summary>Red of the button that destroys all robots, and of the gunners' titles.</summary>
    public static readonly Color REAP = new(0.95f, 0.36f, 0.34f);

    /// <summary>
    /// Returns an entry for every body with its head. "armedOnly" leaves out those without a weapon, "hero" adds the hero.
    /// </summary>
    public static List<Unit> Units(bool hero, bool armedOnly)
    {
        var units = new List<Unit>();
        foreach (var head in RobotParts.Heads)
            foreach (var body in head.Bodies)
                if (!armedOnly || body.Arm != RobotParts.Weapon.None) units.Add(new() { Head = head, Body = body });
        if (hero) units.Add(new() { Hero = true });
        return units;
    }

    public static UiObject Compose(UiObject parent, Unit unit) => AssemblyMenu.Picture(parent, unit.Parts(chassis: 0));

    /// <summary>
    /// Opens the popup in "overlay", below "under" or, with "cover", over it. "pick" gets the index of the chassis, −1 when none was
    /// chosen; "drop" the point of the screen where a unit was dragged to; "reap" is what the red button does, KillAll if it is null.
    /// The others are explained in <see cref="Picker.Look"/>.
    /// </summary>
    public static UiObject Open(UiObject overlay, UiObject under, List<Unit> units, Action<Unit, int> pick, bool stay = false,
        bool cover = false, Action closed = null, Action<Unit, Vector2> drop = null, float top = float.NaN, Action reap = null) =>
        Picker.Open(overlay, under, () => [.. units.Select(unit => Offer(unit, pick, drop))], new()
        {
            Cols = 3, Stay = stay, Count = stay, Cover = cover, Top = top, Closed = closed,
            Reap = reap ?? KillAll, ReapTint = REAP, Kind = "robots",
        });

    static Picker.Item Offer(Unit unit, Action<Unit, int> pick, Action<Unit, Vector2> drop) => new()
    {
        Title = unit.Title, Sub = unit.Sub, Tint = unit.Tint,
        Avatar = (cell, box, anchor, at) => RobotAvatar.Fit(cell, unit, box, anchor, at),
        Click = () => pick(unit, -1),
        Steps = unit.Steps,
        Preview = picks => unit.Parts(picks is [var chassis, ..] ? chassis : 0),
        Built = picks => pick(unit, picks[0]),
        Drop = drop == null ? null : at => drop(unit, at),
    };

    /// <summary>Destroys all robots, except those that nothing can hurt at the moment.</summary>
    public static void KillAll()
    {
        if (!World.I.Lives()) return;
        foreach (var robot in World.I.Robots.ToArray())
            if (robot.Lives()) robot.Damage(float.PositiveInfinity);
    }
}
