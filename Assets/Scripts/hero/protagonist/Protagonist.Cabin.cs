namespace Tarnwel;

// How the pilot leaves the walker and comes back, and what is seen of it while he is away.
public partial class Protagonist
{
    /// <summary>True while the pilot is out on foot, but not while he sits in the titan: see <see cref="PilotAway"/>.</summary>
    public bool Vacant;

    /// <summary>True while the empty walker is on its way to its pilot, who is on foot.</summary>
    public bool VacantWalk;

    /// <summary>True while the pilot sits in the titan.</summary>
    public bool PilotAway;

    /// <summary>Makes the walker stand still and empty, because its pilot has got out.</summary>
    public void Vacate()
    {
        AutoTo = float.NaN;
        PilotAway = VacantWalk = false;
        EndCutscene();
        Vacant = Held = true;
        StopAll();
    }

    /// <summary>Like Vacate, but also puts the walker at a place.</summary>
    public void Vacate(float x, int face)
    {
        Vacate();
        X = x;
        Facing = Maths.Side(face);
    }

    /// <summary>Gives the walker back to its pilot, at a place.</summary>
    public void Board(float x, int face)
    {
        Vacant = VacantWalk = false;
        X = x;
        Facing = Maths.Side(face);
        ShowBody(on: true);
        Hold(on: false);
    }

    /// <summary>Shows or hides the walker with its pilot and its lamps.</summary>
    public void ShowBody(bool on)
    {
        rig.PilotShown = true;
        if (on && Held)
        {
            rig.Facing = Facing;
            rig.SnapIdle();
        }
        rig.Visible = lampsShown = on;
    }

    /// <summary>Shows the walker without its pilot and with dark lamps; nothing once it has been blown up.</summary>
    public void ShowEmpty()
    {
        rig.Visible = IsWhole || Status == Life.Falling && !torn;
        rig.PilotShown = lampsShown = false;
    }

    /// <summary>Fills the list with the shown layers of the walker, without its tinted legs.</summary>
    public void VisibleLayers(List<SpriteRenderer> into)
    {
        into.Clear();
        rig.Layers(into, legs: false);
    }

    /// <summary>Fills the list with the shown layers of the walker, its legs too, and with those of its backpack.</summary>
    public void AllLayers(List<SpriteRenderer> into)
    {
        into.Clear();
        rig.AllLayers(into);
        if (PackShown) pack.Layers(into);
    }
}
