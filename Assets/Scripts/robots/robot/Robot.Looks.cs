namespace Tarnwel;

// How a robot's picture lies on the screen. Robot.Measures.cs has the size that counts in play.
public partial class Robot
{
    /// <summary>Height in pixels of a robot that hasn't been put together yet.</summary>
    const float BARE_TOP = 36;

    /// <summary>Places in the drawing order by which a robot on the plinth lies in front of it.</summary>
    const int PERCH_UP = 8;

    /// <summary>Sorting band of a gardener on the ground; −1 until Perch has noted it.</summary>
    int homeBand = -1;

    /// <summary>Height of the highest point of the robot's picture.</summary>
    public float Top => rig?.Crown ?? Pos.Y + BARE_TOP;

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
