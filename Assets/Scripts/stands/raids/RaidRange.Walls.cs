namespace Tarnwel;

// The walls that the night meets. They are raised and broken with the mouse or by two buttons, or all taken away.
public sealed partial class RaidRange
{
    const int FRAME_ORDER = 7600;

    /// <summary>Pixels beside, below and above a wall within which the pointer means it.</summary>
    const float WALL_REACH = 16, WALL_BELOW = 6, WALL_ABOVE = 10;

    /// <summary>Height in pixels that a lower wall counts as for the pointer, and an empty site too.</summary>
    const float LEAST_TOP = 30;

    /// <summary>Whether creatures head for the headquarters, with all walls taken away.</summary>
    bool toBase;

    /// <summary>The walls that were taken away, as they come back afterwards.</summary>
    List<WallSave> hiddenWalls = [];

    /// <summary>Whether there was a click that may still raise a wall.</summary>
    bool clicked;

    /// <summary>Whether the right button went down here, and so breaks a wall when it comes up.</summary>
    bool rightDown;

    void EditWalls(Mouse mouse, bool overUi)
    {
        bool click = clicked;
        clicked = false;
        if (overUi) return;
        var at = GameInput.MouseWorld(cam);
        var wall = WallUnder(at.X, at.Y);
        if (wall != null)
        {
            Frame(wall.X - 13, -2, wall.X + 13, Math.Max(wall.TopY, LEAST_TOP) + 4, YEL);
            if (click && wall.Level < Wall.TIERS && !toBase) RaiseWall(wall);
        }
        if (mouse.Right.Down) rightDown = !Cheats.RightClickEaten;
        if (!mouse.Right.Up || !rightDown) return;
        rightDown = false;
        if (wall != null && !toBase) BreakWall(wall);
    }

    Wall WallUnder(float x, float y)
    {
        Wall best = null;
        float near = WALL_REACH;
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || !wall.IsActive) continue;
            float off = Math.Abs(wall.X - x);
            if (off >= near || y < -WALL_BELOW || y > Math.Max(wall.TopY, LEAST_TOP) + WALL_ABOVE) continue;
            (best, near) = (wall, off);
        }
        return best;
    }

    void RaiseWall(Wall wall) => Rebuild(wall, Math.Min(wall.Level + 1, Wall.TIERS));
    void BreakWall(Wall wall) => Rebuild(wall, level: 0);

    void Rebuild(Wall wall, int level)
    {
        wall.Put(level);
        WallsChanged();
    }

    List<WallSave> WallsNow() => [.. w.Walls.Where(static wall => wall.Lives()).Select(static wall => wall.Capture())];

    void PutBack(List<WallSave> saved)
    {
        foreach (var was in saved)
        {
            if (w.WallAt(was.side, was.slot) is not { } wall) continue;
            wall.Restore(was);
            wall.Settle();
        }
    }

    void WallsChanged()
    {
        w.RefreshWalls();
        w.SnapFence();
        PlanAnew();
    }

    /// <summary>
    /// Plans the raid again, so that a large crowd sets out early enough for the outermost wall. A raid that runs stays as
    /// planned.
    /// </summary>
    void PlanAnew()
    {
        if (!hold) return;
        w.PlanRaid();
        ribbonKey = default;
    }

    static bool Stands(Wall wall) => wall.Level >= 1 || wall.Pending;

    /// <summary>The walls on the chosen side; with standing false, the sites there that have none.</summary>
    IEnumerable<Wall> OwnWalls(bool standing) =>
        w.Walls.Where(wall => wall.Lives() && wall.Side == side && Stands(wall) == standing);

    void BuildNextWall()
    {
        if (toBase) return;
        float lair = Lair(side);
        var free = OwnWalls(standing: false).Where(wall => Math.Abs(wall.X) < lair);
        if (free.MinBy(static wall => Math.Abs(wall.X)) is { } next) RaiseWall(next);
    }

    void RemoveLastWall()
    {
        if (!toBase && OutermostWall is { } last) BreakWall(last);
    }

    Wall OutermostWall => OwnWalls(standing: true).MaxBy(static wall => Math.Abs(wall.X));

    /// <summary>Takes all walls away (bare), or puts them back.</summary>
    void SetMode(bool bare)
    {
        bool changes = bare != toBase;
        toBase = bare;
        Remember("mode", bare ? 1 : 0);
        if (changes)
        {
            if (bare) HideWalls();
            else ShowWalls();
        }
        Paint();
    }

    void HideWalls()
    {
        hiddenWalls = WallsNow();
        foreach (var wall in w.Walls)
            if (wall.Lives()) wall.Put(level: 0);
        WallsChanged();
    }

    void ShowWalls()
    {
        PutBack(hiddenWalls);
        WallsChanged();
    }

    /// <summary>Draws the outline of a rectangle in the world, two pixels of the screen wide.</summary>
    void Frame(float x0, float y0, float x1, float y1, Color color)
    {
        ReadOnlySpan<Vector2> corners = [new(x0, y0), new(x1, y0), new(x1, y1), new(x0, y1)];
        for (int i = 0; i < corners.Length; i++)
            Painter.I?.Line(corners[i], corners[(i + 1) % corners.Length], 2 * upp, color, FRAME_ORDER, unlit: true);
    }
}
