namespace Tarnwel;

/// <summary>The electric fence on one side of the headquarters.</summary>
[Serializable]
public sealed class FenceSideSave
{
    /// <summary>−1 for the left side, 1 for the right one.</summary>
    public int dir;

    public List<FenceSegSave> segs = [];
}
