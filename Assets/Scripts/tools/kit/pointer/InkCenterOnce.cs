namespace Tarnwel;

/// <summary>Centres a text by its ink as soon as it has been laid out.</summary>
public sealed partial class InkCenterOnce : Component
{
    public Label ink;
}
