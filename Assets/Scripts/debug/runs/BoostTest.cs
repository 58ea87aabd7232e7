namespace Tarnwel;

/// <summary>Checks by itself that a walker's boost feels as it should.</summary>
public sealed partial class BoostTest : Component
{
    [Unbuilt] public void Init(Protagonist hero) { }
}
