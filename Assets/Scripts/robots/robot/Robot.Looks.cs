namespace Tarnwel;

// The space that a robot takes up on the screen.
public partial class Robot
{
    /// <summary>Height in pixels of a robot that hasn't been put together yet.</summary>
    const float BARE_TOP = 36;

    /// <summary>Places in the drawing order by which a robot on the plinth lies in front of it.</summary>
    const int PERCH_UP = 8;

    /// <summary>Shown layers of the robot, from the chassis up; the last is the head's, if it is shown.</summary>
    [Lasting(Because.SCRATCH)] static readonly List<SpriteRenderer> headLayers = [];

    /// <summary>Sorting band of a gardener on the ground; −1 until Perch has noted it.</summary>
    int homeBand = -1;

    /// <summary>Height of the robot's feet: above 0 in the air and up on the tree's plinth, below 0 in soft sand.</summary>
    public float FeetY => Pos.Y + rig.Raise.Y - chassisLift.Y;

    /// <summary>Height of the robot's highest point.</summary>
    public float Top => rig?.Crown ?? Pos.Y + BARE_TOP;

    /// <summary>
    /// World rectangles that the whole robot covers (Body) and its chassis alone (Feet); null while nothing of them is shown.
    /// </summary>
    public Rect? Body => rig?.Box(legs: false);
    public Rect? Feet => rig?.Box(legs: true);

    /// <summary>Middle of the head, or of the body or chassis while no head is shown; null while nothing is.</summary>
    public Vector2? HeadCenter
    {
        get
        {
            InkLayers(headLayers);
            var ink = headLayers.Count > 0 ? Tex.InkRect(headLayers[^1]) : null;
            headLayers.Clear();
            return ink?.Center;
        }
    }

    /// <summary>Replaces the list's contents with the layers that are shown.</summary>
    public void InkLayers(List<SpriteRenderer> into)
    {
        into.Clear();
        rig?.Layers(into, legs: false);
    }

    /// <summary>Draws the robot in front of the plinth while it is up there, and elsewhere in its own band.</summary>
    void Perch(Plinth on)
    {
        if (homeBand < 0) homeBand = Band;
        int band = on.Lives() ? on.Band + PERCH_UP : homeBand;
        if (band != Band) SetBand(band);
    }
}
