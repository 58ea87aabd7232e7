namespace Tarnwel;

public sealed partial class Backpack
{
    /// <summary>The length of the hero's mast.</summary>
    [Unbuilt] public static float MAST_LEN => 0;

    /// <summary>The order and the layer that the mast is drawn on, unless they are the backpack's.</summary>
    public int MastLayer = int.MinValue, MastView = -1;

    [Unbuilt] public bool MastOut => false;
    [Unbuilt] public Vector2 MastFoot => default;
    [Unbuilt] public Vector2 MastTip => default;

    /// <summary>The flow is 1 outward, −1 inward.</summary>
    [Unbuilt] public void SetMast(bool wanted, int flow) { }

    /// <summary>The beam has found something else.</summary>
    [Unbuilt] public void Nod() { }
}
