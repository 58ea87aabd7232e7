namespace Tarnwel;

/// <summary>Shows a dark plate under the pointer.</summary>
public sealed partial class HoverPlate : Component
{
    [Unbuilt] public void Init(Image plate) { }

    /// <summary>A white square with round corners that can be stretched.</summary>
    [Unbuilt] public static Sprite Rounded() => null;
}
