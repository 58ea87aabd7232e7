namespace Tarnwel;

/// <summary>
/// Lets the game store's client deliver its news in every frame, so that an invitation arrives also while a player is alone.
/// </summary>
public sealed class SteamPump : Component
{
    protected override void OnFrame()
    {
        SteamCore.Pump();
        Lockstep.FollowInvitation();
    }
}
