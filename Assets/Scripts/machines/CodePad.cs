namespace Tarnwel;

/// <summary>A pad that shows four signs: the institute's the titan's code, the shaft's whatever the player knows.</summary>
public sealed partial class CodePad
{
    public enum Kind { Shaft, Institute }

    [Unbuilt] public CodePad(float x, float baseY, int order, Kind kind) { }

    /// <summary>It took the right code and folded away.</summary>
    [Unbuilt] public bool Folded => false;

    /// <summary>It shows a wrong code.</summary>
    [Unbuilt] public bool Red => false;

    /// <summary>A hero comes near.</summary>
    [Unbuilt] public void Approach() { }
    [Unbuilt] public void Tick(float dt) { }
}
