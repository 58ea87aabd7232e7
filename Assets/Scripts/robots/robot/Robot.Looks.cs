namespace Tarnwel;

// The space that it takes up.
public partial class Robot
{
    /// <summary>As high as this without a body.</summary>
    const float BARE_TOP = 36;

    /// <summary>How far above the plinth's its pictures are while it is up there.</summary>
    const int PERCH_UP = 8;

    [Lasting(Because.SCRATCH)] static readonly List<SpriteRenderer> headLayers = [];

    /// <summary>Its own band, since it first went up to the tree.</summary>
    int homeBand = -1;

    /// <summary>The height of its crown.</summary>
    public float Top => rig?.Crown ?? Pos.Y + BARE_TOP;
    public Rect? Body => rig?.Box(legs: false);
    public Rect? Feet => rig?.Box(legs: true);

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
