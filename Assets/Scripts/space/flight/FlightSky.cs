namespace Tarnwel;

/// <summary>The sky as seen in flight.</summary>
[NotSaved("небо полёта: живёт вместе с полётом")]
public sealed partial class FlightSky : Component
{
    /// <summary>This view is drawn next.</summary>
    [Unbuilt] public static void ForView(int i, bool split) { }
}
