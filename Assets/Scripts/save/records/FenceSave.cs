namespace Tarnwel;

/// <summary>The electric fence on both sides of the headquarters.</summary>
[Serializable]
public sealed class FenceSave
{
    public List<FenceSideSave> sides = [];
}
