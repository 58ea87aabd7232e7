namespace Tarnwel;

/// <summary>
/// A link of the fence, standing or falling: a footing whose fragments rise one after another, and a pylon at its start.
/// </summary>
[Serializable]
public sealed class FenceSegSave
{
    /// <summary>Number of the link, from the headquarters outward; the first is 0.</summary>
    public int index;

    /// <summary>falling: the link goes down. tail: it is the last one of its side, which carries the fence's end.</summary>
    public bool falling, tail;

    /// <summary>Seconds since the link was made, and how many seconds of its fall are over.</summary>
    public float t, back;

    /// <summary>Length of the footing in pixels.</summary>
    public float len;

    /// <summary>Whether the pylon has raised its dust.</summary>
    public bool dusted;

    /// <summary>Seconds for which the fence's end has been rising here; they run back while it sinks.</summary>
    public float endT;

    /// <summary>Whether the fence's end rises or stands here.</summary>
    public bool endUp;

    /// <summary>Pixels from the headquarters to the fence's end.</summary>
    public float endAt;

    /// <summary>Of each fragment of the footing: seconds for which it has been rising, and width in pixels.</summary>
    public List<float> fragT = [], fragW = [];
}
