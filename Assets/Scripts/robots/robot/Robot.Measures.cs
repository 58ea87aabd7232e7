namespace Tarnwel;

// A robot's size and places that count in play: who is hit, and from where shots come. They are those of the old drawings at
// rest, whatever this machine shows, as two players of a network game may have chosen different looks. Robot.Points.cs has the
// places in the picture.
public partial class Robot
{
    /// <summary>Pixels from the ground to the robot's feet on the tree's lift and plinth.</summary>
    float height;

    /// <summary>Places of body and head in pixels from the feet, for a robot that looks to the right.</summary>
    Vector2 trunk, neck;

    /// <summary>What the whole robot, its chassis and its head cover, counted in the same way.</summary>
    Rect bodyBox, feetBox, headBox;

    /// <summary>Height of the robot's feet: above 0 in the air and up on the tree's plinth, below 0 in soft sand.</summary>
    public float FeetY => Pos.Y + height;

    /// <summary>World rectangles that the whole robot covers (Body) and its chassis alone (Feet).</summary>
    public Rect Body => Placed(bodyBox);
    public Rect Feet => Placed(feetBox);
    public Vector2 HeadCenter => Placed(headBox).Center;

    Rect Placed(Rect box) => new(X + (facing < 0 ? -box.Right : box.X), FeetY + box.Y, box.W, box.H);

    /// <summary>Returns the world place of a point that is given in pixels from the feet, for a robot that looks to this side.</summary>
    Vector2 PlaceOf(Vector2 at, int side) => new(X + at.X * side, FeetY + at.Y);

    /// <summary>Measures the robot by its parts.</summary>
    void Measure()
    {
        var lift = Seat("lift", new(0, chassis.Lift));
        trunk = lift + Seat("body", BodySeat);
        neck = trunk + Seat("head", new(body.Side, body.Mount));
        feetBox = Ink(chassis.Sheet, lift);
        headBox = Ink(Rig.VisorSheet(HeadSheet, body.Sheet, isNew: false), neck);
        bodyBox = Rig.Around(Rig.Around(feetBox, Ink(body.Sheet, trunk)), headBox);
    }

    Vector2 Seat(string slot, Vector2 own) => UnitFit.OldFit(HeadSheet, slot, chassis.Sheet, body.Sheet, own);

    /// <summary>Returns what a sheet's first picture covers if it is shown at this place.</summary>
    static Rect Ink(string sheet, Vector2 at)
    {
        if (Tex.One(sheet) is not { } picture) return new(at.X, at.Y, 0, 0);
        var ink = Tex.InkOf(picture);
        var corner = at - picture.PivotPixels;
        return new(corner.X + ink.X, corner.Y + ink.Y, ink.W, ink.H);
    }
}
