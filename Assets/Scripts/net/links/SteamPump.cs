namespace Tarnwel;

/// <summary>Lets the game store's client speak in every frame, so that an invitation is heard while one plays alone.</summary>
public sealed class SteamPump : Component
{
    protected override void OnFrame() => SteamCore.Pump();
}
