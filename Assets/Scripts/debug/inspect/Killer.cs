namespace Tarnwel;

/// <summary>A developers' tool that hits what is clicked for all its hit points. A right click switches the tool off.</summary>
public static class Killer
{
    /// <summary>Pixels around the pointer in which a thing is hit.</summary>
    const float PICK_R = 30;

    static readonly Color DOT = new(1, 0.16f, 0.12f), HALO = new(1, 0.1f, 0.06f, 0.55f);

    /// <summary>Frame in which a right click switched this tool or another one off; −1 for none.</summary>
    [Party] public static int RightEaten { get; set; } = -1;

    public static void Tick(World w)
    {
        // Neither a tape nor the other player's machine would hear of this tool's clicks, and the two worlds would part.
        if (GameInput.Feeding) Cheats.Kill = false;
        if (!Cheats.Kill || GameInput.DebugMouse is not { } mouse) return;
        if (mouse.Right.Down && !Cheats.RightClickEaten)
        {
            Cheats.Kill = false;
            Cheats.EatRightClick();
            return;
        }
        if (UiEvents.PointerOverUi) return;
        var at = GameInput.MouseWorld(w.CameraAt(mouse.Position));
        PointPick.Mark(at, DOT, HALO);
        if (mouse.Left.Down) Slay(Pick(w, at));
    }

    static Entity Pick(World w, Vector2 at)
    {
        var pick = new PointPick(at, PICK_R);
        foreach (var enemy in w.Enemies)
            if (enemy.Lives() && enemy.Hp > 0) pick.Consider(enemy);
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Hp > 0) pick.Consider(robot);
        foreach (var wall in w.Walls)
            if (wall.Lives() && (wall.Level > 0 || wall.Pending)) pick.Consider(wall);
        return pick.Found;
    }

    static void Slay(Entity target)
    {
        switch (target)
        {
            case Enemy enemy: enemy.Hit(enemy.Hp + 1); break;
            case Robot robot: robot.Damage(robot.Hp + 1); break;
            case Wall wall: wall.Damage(wall.Hp + 1); break;
        }
    }
}
