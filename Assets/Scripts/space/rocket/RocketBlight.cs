namespace Tarnwel;

/// <summary>The growth that a rocket catches in the pollen ribbons.</summary>
[NotSaved("порча на ракете: живёт один полёт")]
public sealed partial class RocketBlight
{
    /// <summary>For each pixel of the rocket's picture whether it shows.</summary>
    [Unbuilt] public bool[] Shown => [];

    /// <summary>The station won't let this rocket stay.</summary>
    [Unbuilt] public bool Dirty => false;

    /// <summary>It glows hot.</summary>
    [Unbuilt] public void Pulse(bool on) { }

    /// <summary>So many flakes fly off.</summary>
    [Unbuilt] public void Shed(int n, Vector2 push, float spread) { }
}
