namespace Tarnwel.Engine;

/// <summary>A host without window, graphics and sound: all frames have one length, and the next one begins at once.</summary>
sealed class NullHost : Host
{
    public override bool Open() => true;
    public override void Pump() => Devices.BeginFrame();
    public override void Render() { }
    public override void Present() { }
    public override void Close() { }
}
