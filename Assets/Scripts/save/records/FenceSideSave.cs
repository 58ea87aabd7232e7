namespace Tarnwel;

/// <summary>One side of the fence.</summary>
[Serializable]
public sealed class FenceSideSave
{
    public int dir;
    public List<FenceSegSave> segs = [];
}
