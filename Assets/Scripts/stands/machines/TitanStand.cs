/*
 * Holds IsOpen, which only this class can set and without which no titan's BodyAlive is true.
 */
namespace Tarnwel;

/// <summary>The test stand for the titan.</summary>
public sealed partial class TitanStand : Component, IStand
{
    [Unbuilt] public bool IsOpen { get; private set; }

    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Open() { }
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Tick(float dt) { }
}
