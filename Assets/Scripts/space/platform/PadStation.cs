namespace Tarnwel;

/// <summary>Grips the landed rocket and looks for blight; throws a sick one off the platform.</summary>
[NotSaved("станция досмотра: живёт вместе с платформой")]
public sealed partial class PadStation
{
    [Unbuilt] public bool Holding => false;
    [Unbuilt] public bool Shaking => false;

    /// <summary>The rocket has been looked at, and was found sick.</summary>
    [Unbuilt] public bool Scanned { get; private set; }
    [Unbuilt] public bool Sick { get; private set; }

    [Unbuilt] public void Scan(RocketBody rocket, RocketBlight dirt) { }
    [Unbuilt] public void Alarm(bool on) { }
    [Unbuilt] public void Eject(RocketBody rocket) { }
}
