namespace Tarnwel;

/// <summary>The fence that runs along the base.</summary>
[Serializable]
public sealed class FenceSave
{
    public List<FenceSideSave> sides = [];
}
