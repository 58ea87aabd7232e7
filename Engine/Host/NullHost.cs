namespace Tarnwel.Engine;

/// <summary>No window, no graphics, no sound: every frame lasts the same, and the next one begins at once.</summary>
sealed class NullHost : Host
{
    public override bool Open() => true;
    public override void Pump() => Devices.BeginFrame();
    public override void Render() { }
    public override void Present() { }
    public override void Close() { }
}
