namespace Tarnwel;

/// <summary>A segment of the fence, standing or falling.</summary>
[Serializable]
public sealed class FenceSegSave
{
    public int index;
    public bool falling, tail;
    public float t;
    public float back, len;
    public bool dusted;
    public float endT;
    public bool endUp;
    public float endAt;
    public List<float> fragT = [];
    public List<float> fragW = [];
}
