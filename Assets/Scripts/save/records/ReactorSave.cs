namespace Tarnwel;

/// <summary>The power bank.</summary>
[Serializable]
public sealed class ReactorSave
{
    public bool has;
    public float x, input, output;
    public bool reacting;
    public float stake, moved;

    /// <summary>Always written as 0: the output has it already.</summary>
    public float pending;

    public float rods, heat, glow;
}
