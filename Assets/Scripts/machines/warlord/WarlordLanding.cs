namespace Tarnwel;

/// <summary>Something heavy falls from the sky: a warlord, or a guest.</summary>
public sealed partial class WarlordLanding : Component
{
    /// <summary>What falls instead of a warlord.</summary>
    public sealed class Guest
    {
        public Sprite Fall;

        /// <summary>Its sounds begin with this, and its slow motion has this name.</summary>
        public string Sfx, Slow;
        public Action<WarlordLanding> Hit;
        public bool TrailIn = true;
    }

    /// <summary>The warlord runs to its post once it stands.</summary>
    public bool RunToPost;

    [Unbuilt] public static WarlordLanding Begin(int side, float x, Guest guest = null) => null;

    /// <summary>What has landed stands, so the marks in the ground may fade.</summary>
    [Unbuilt] public void Stood() { }
}
