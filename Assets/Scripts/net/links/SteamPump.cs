namespace Tarnwel;

/// <summary>
/// Lets the game store's client deliver its news in every frame, so that an invitation is noticed while one plays alone.
/// </summary>
public sealed class SteamPump : Component
{
    protected override void OnFrame()
    {
        SteamCore.Pump();
        Lockstep.FollowInvitation();
    }
}
