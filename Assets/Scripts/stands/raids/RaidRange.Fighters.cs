namespace Tarnwel;

// Robots that are sent into the field by hand.
public sealed partial class RaidRange
{
    /// <summary>Pixels behind the outermost wall at which fighters appear, give or take SCATTER.</summary>
    const float BEHIND_WALL = 28, SCATTER = 10;

    UiObject robotPicker, robotsButton;

    void ToggleRobotPicker()
    {
        if (robotPicker.Lives())
        {
            robotPicker.Discard();
            RobotPickerGone();
            return;
        }
        robotPicker = RobotPicker.Open(root, robotsButton, RobotPicker.Units(hero: false, armedOnly: true),
            (unit, chassis) => SpawnFighter(unit, chassis, float.NaN), stay: true, closed: RobotPickerGone,
            drop: (unit, at) =>
            {
                if (w.ViewCamera(0).Alive() is { } eye) SpawnFighter(unit, chassis: -1, eye.ToWorld(at).X);
            });
        robotsButton.Get<Image>().Color = BTN_ON;
    }

    void RobotPickerGone()
    {
        robotPicker = null;
        robotsButton.Get<Image>().Color = BTN;
    }

    /// <param name="chassis">Number of the chassis among those that fit the head; any other number leaves it to chance.</param>
    /// <param name="x">X at which the robot appears; NaN for a place behind the outermost wall.</param>
    void SpawnFighter(RobotPicker.Unit unit, int chassis, float x)
    {
        if (unit == null || unit.Hero) return;
        var fitting = unit.Head.Chassis;
        if (chassis < 0 || chassis >= fitting.Count) chassis = SharedRandom.Range(0, fitting.Count);
        if (float.IsNaN(x)) x = InnerWall() + SharedRandom.Range(-SCATTER, SCATTER);
        w.SpawnUnit(side, x, unit.Head, unit.Body, fitting[chassis]);
    }

    /// <summary>
    /// X at which fighters appear, and not that of a wall: behind the outermost one, or at the headquarters if none stands.
    /// </summary>
    float InnerWall() => OutermostWall is { } wall ? wall.X - side * BEHIND_WALL : w.HqX;
}
