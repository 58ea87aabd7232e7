namespace Tarnwel;

/// <summary>A portal station far from the base.</summary>
[Serializable]
public sealed class OutpostSave
{
    public float x;
    public int side = 1;
    public int state;
    public float wallet;

    /// <summary>The sol (day of the planet) on which it was ordered; −1 once it stands.</summary>
    public float pendingSol = -1;
}
