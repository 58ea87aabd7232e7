namespace Tarnwel;

// What the hero, the robots and the tutorial ask of the piles.
public sealed partial class Blockade
{
    /// <summary>Pixels from a walker's middle to its nose, and pixels that the nose may sink into the pile.</summary>
    const float NOSE = 33, INTO = 20;

    /// <summary>Pixels that a robot's middle keeps from the pile.</summary>
    const float UNIT_HALF = 14;

    /// <summary>Pixels from HeroStop within which a walker touches the pile.</summary>
    const float NOSED_WITHIN = 3;

    /// <summary>Pixels by which a pile that belongs to a wall may lie off its usual distance from it, PILE_AT.</summary>
    const float BEHIND_WITHIN = 24;

    /// <summary>World x at which the pile stops a walker, with its nose as deep in the pile as it goes.</summary>
    public float HeroStop => Inner + Side * (1 + INTO - NOSE);

    /// <summary>True from the start of the collapse on, even when it is over; false for a pile that is removed without one.</summary>
    public bool Falling => fallT >= 0;

    /// <summary>True for a pile that stops nobody any more.</summary>
    public bool Open => Gone || Falling;

    /// <summary>True while a robot works at the pile; false while it is still on its way.</summary>
    public bool Taken => WorkBoard.Of(Robot.Claim.Blockade, this) is [var robot, ..] && robot.Lives() && robot.OnBlockade;

    /// <summary>The pile that lies against a wall's outer face, standing or falling; null if there is none.</summary>
    public static Blockade Behind(Wall wall)
    {
        if (!wall.Lives()) return null;
        float foot = wall.X + wall.Side * World.PILE_AT;
        foreach (var pile in All)
            if (!pile.Gone && pile.Side == wall.Side && Math.Abs(pile.Inner - foot) < BEHIND_WITHIN) return pile;
        return null;
    }

    /// <summary>The pile that a hero at x bumps into; null if there is none.</summary>
    public static Blockade Nosed(float x)
    {
        foreach (var pile in All)
            if (!pile.Open && Math.Abs(pile.HeroStop - x) < NOSED_WITHIN) return pile;
        return null;
    }

    /// <summary>Returns the place nearest to x that a walker can reach between the standing piles.</summary>
    public static float HoldHero(float x)
    {
        foreach (var pile in All) x = pile.Hold(x, pile.HeroStop);
        return x;
    }

    /// <summary>Like HoldHero, but for a robot, which stops in front of a pile and doesn't sink in.</summary>
    public static float HoldUnit(float x)
    {
        foreach (var pile in All) x = pile.Hold(x, pile.Inner - pile.Side * UNIT_HALF);
        return x;
    }

    /// <summary>Returns x, but no place past "stop" while the pile bars the way.</summary>
    float Hold(float x, float stop) => Open ? x : Side < 0 ? Math.Max(x, stop) : Math.Min(x, stop);

    /// <summary>
    /// World point where the collapse's front meets the inner face; null before and after the collapse, and in an empty row.
    /// </summary>
    public Vector2? BeamPoint
    {
        get
        {
            if (!Falling || fallT > T_FALL) return null;
            int row = Math.Min((int)Front, height - 2), column = Innermost(cells: col, row);
            return column < 0 ? null : Middle(column, row);
        }
    }

    /// <summary>World point on the inner face, just below the top of the standing pile.</summary>
    public Vector2 CrestPoint
    {
        get
        {
            int top = height;
            for (int x = 0; x < width; x++) top = Math.Min(top, TopAt(x));
            int row = Math.Min(top + 2, height - 1);
            return Middle(Math.Max(Innermost(full, row), 0), row);
        }
    }

    /// <summary>
    /// World point at which a builder's beam aims: in the middle of the pile, as high as its top or, in the collapse, as the
    /// front. Null after that.
    /// </summary>
    public Vector2? BeamAim
    {
        get
        {
            var point = Falling ? BeamPoint : CrestPoint;
            if (point == null || firstColumn < 0) return point;
            return new(left + (firstColumn + lastColumn + 1) / 2f, point.Value.Y);
        }
    }

    /// <summary>
    /// The standing pile's highest row in a column of its picture; rows count down from the top. The picture's height where
    /// there is nothing.
    /// </summary>
    public int TopAt(float x)
    {
        int column = Maths.FloorInt(x);
        return column >= 0 && column < width && tops[column] >= 0 ? tops[column] : height;
    }

    /// <summary>Whether the whole pile's picture holds something in this column and row.</summary>
    public bool Opaque(float x, float y) => Inside(Maths.FloorInt(x), Maths.FloorInt(y)) && ColorAt(x, y).A > 0;

    bool Inside(int x, int y) => x >= 0 && x < width && y >= 0 && y < height;
    Color32 ColorAt(float x, float y) => full[(int)y * width + (int)x];

    /// <summary>World point in the middle of a cell.</summary>
    Vector2 Middle(float x, float y) => new(left + x + 0.5f, height - 1 - y + 0.5f);

    /// <summary>The column nearest to the base in which a row holds something, −1 for none.</summary>
    int Innermost(Color32[] cells, int row)
    {
        for (int i = 0; i < width; i++)
        {
            int x = Side < 0 ? width - 1 - i : i;
            if (cells[row * width + x].A > 0) return x;
        }
        return -1;
    }
}
