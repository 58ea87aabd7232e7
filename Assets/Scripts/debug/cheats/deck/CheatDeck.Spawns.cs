namespace Tarnwel;

// Adds robots and creatures, which are chosen in a popup below the button that opened it. An x of NaN means in front of the
// player.
public static partial class CheatDeck
{
    /// <summary>Pixels in front of the player at which robots and creatures appear.</summary>
    const float ROBOT_AHEAD = 100, CREATURE_AHEAD = 200;

    /// <summary>The popups that are open; null while they aren't.</summary>
    [Lasting(Because.TOOL)] static UiObject creatures, robots;

    /// <summary>The canvas of the button that was clicked last, on which the popups open.</summary>
    static UiObject Overlay => CheatIcons.Pressed.Alive()?.Canvas?.Object as UiObject;

    public static void ToggleRobots()
    {
        if (robots.Lives()) robots.Discard();
        else if (Overlay is { } overlay)
        {
            robots = RobotPicker.Open(overlay, CheatIcons.Pressed, RobotPicker.Units(hero: false, armedOnly: false),
                (unit, chassis) => SpawnRobot(unit, chassis, x: float.NaN), stay: true, closed: () => robots = null,
                drop: (unit, at) => At(at, x => SpawnRobot(unit, chassis: -1, x)));
            return;
        }
        robots = null;
    }

    public static void ToggleCreatures()
    {
        if (creatures.Lives()) creatures.Discard();
        else if (Overlay is { } overlay)
        {
            creatures = CreaturePicker.Open(overlay, CheatIcons.Pressed, current: 0, none: false, taken: null,
                number => SpawnCreature(number, picks: null, x: float.NaN), stay: true, closed: () => creatures = null,
                drop: (number, at) => At(at, x => SpawnCreature(number, picks: null, x)),
                built: (number, picks) => SpawnCreature(number, picks, x: float.NaN));
            return;
        }
        creatures = null;
    }

    /// <summary>Calls a function with the x in the world of a point on the screen.</summary>
    static void At(Vector2 screen, Action<float> act)
    {
        if (W?.CameraAt(screen).Alive() is { } eye) act(eye.ToWorld(screen).X);
    }

    /// <summary>Adds a robot.</summary>
    /// <param name="chassis">
    /// Index among the chassis that fit the robot's head; any other number, such as −1, picks one at random.
    /// </param>
    public static void SpawnRobot(RobotPicker.Unit unit, int chassis, float x)
    {
        if (unit is null or { Hero: true } || W is not { } w) return;
        var fitting = unit.Head.Chassis;
        if (chassis < 0 || chassis >= fitting.Count) chassis = SharedRandom.Range(0, fitting.Count);
        if (float.IsNaN(x)) x = w.PickerSpot(ROBOT_AHEAD);
        w.SpawnUnit(side: x < (w.Hq.Alive()?.X ?? 0) ? -1 : 1, x, unit.Head, unit.Body, fitting[chassis]);
    }

    /// <param name="number">Its number in the bestiary.</param>
    /// <param name="picks">The option chosen in each step of its assembly; null leaves all to chance.</param>
    public static void SpawnCreature(int number, int[] picks, float x)
    {
        if (Bestiary.Of(number) is not { } card || W is not { } w) return;
        var kit = UnitFit.Kits.LastOrDefault(kit => kit.Group == UnitFit.CREATURES && kit.Title == card.Title);
        if (kit?.Spawn == null) return;
        var steps = CreaturePicker.Steps(card);
        kit.SpawnWith(axis => Choice(axis, steps, picks), float.IsNaN(x) ? w.PickerSpot(CREATURE_AHEAD) : x);
    }

    /// <summary>
    /// Returns the option that was picked for an axis, or one at random. A single step stands for every axis, whatever its title.
    /// </summary>
    static int Choice(UnitFit.Axis axis, List<AssemblyMenu.Step> steps, int[] picks)
    {
        int choice = -1;
        for (int i = 0; i < (picks?.Length ?? 0); i++)
            if (steps.Count == 1 || i < steps.Count && steps[i].Title == axis.Title) choice = picks[i];
        return choice >= 0 ? choice : SharedRandom.Range(0, Math.Max(axis.Names.Count, 1));
    }
}
