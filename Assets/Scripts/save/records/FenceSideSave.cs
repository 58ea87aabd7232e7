namespace Tarnwel;

/// <summary>One side of the fence.</summary>
[Serializable]
public sealed class FenceSideSave
{
    /// <summary>−1 for the left side, 1 for the right one.</summary>
    public int dir;

    public List<FenceSegSave> segs = [];
}
