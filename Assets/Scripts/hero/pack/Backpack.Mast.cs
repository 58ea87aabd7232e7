namespace Tarnwel;

public sealed partial class Backpack
{
    const float SHORTEST_MAST = 6;

    /// <summary>The length of the hero's mast.</summary>
    public static float MAST_LEN => Math.Max(SHORTEST_MAST, GameConfig.I.beam.heroMast);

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
