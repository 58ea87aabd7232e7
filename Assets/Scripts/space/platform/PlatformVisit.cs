namespace Tarnwel;

/// <summary>One player's stay on the orbital platform, from the rocket or a cryo pod to the shuttle.</summary>
[NotSaved("визит на платформу: место гостя пишет запись ракеты")]
public sealed partial class PlatformVisit : Component, World.ICamTarget
{
    /// <summary>The next visit starts at the hologram, or flies the station once.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool HoloDemo, FlyDemo;

    public ShuttleBay bay;
    public PlatformVisit follower;

    /// <summary>Where the visitor stands, and which way he looks.</summary>
    public float x;
    public int face = -1;

    /// <summary>The rocket is sick, so its hangar stays shut until it throws the visitor out.</summary>
    public bool Sealed;
    [Unbuilt] public bool SealedDone { get; private set; }

    /// <summary>The first player's visit, or the only one.</summary>
    [Unbuilt] public static PlatformVisit Current => null;
    [Unbuilt] public static bool SeatOn(int seat) => false;

    /// <summary>Walks about freely.</summary>
    [Unbuilt] public bool OnDeck => false;

    /// <summary>Has left the rocket.</summary>
    [Unbuilt] public bool Out => false;
    [Unbuilt] public bool OutOfRocket => false;

    /// <summary>Wears the suit for the way down.</summary>
    [Unbuilt] public bool Suited => false;

    /// <summary>The pod has dropped.</summary>
    [Unbuilt] public bool ShuttleGone => false;

    [Unbuilt] public float CamX => x;
    [Unbuilt] public float CamVx => 0;
    [Unbuilt] public int CamFace => 0;
    [Unbuilt] public float CamTop => 1;
    [Unbuilt] public float CamMidY => 0;

    /// <summary>How far the view has gone down to the hologram.</summary>
    [Unbuilt] public float CamDropK => 0;
    [Unbuilt] public float Zoom => 1;
    [Unbuilt] public float CryoDoorX => 0;

    /// <summary>After a landing by rocket.</summary>
    [Unbuilt] public static PlatformVisit Begin(SceneObject parent, RocketBody body, OrbitalPlatform platform) => null;

    /// <summary>The second player comes out after the first.</summary>
    [Unbuilt]
    public static PlatformVisit Follow(SceneObject parent, RocketBody body, OrbitalPlatform platform, PlatformVisit lead,
        int seat) => null;

    /// <summary>Wakes in a cryo pod.</summary>
    /// <param name="drop">And goes straight down by shuttle.</param>
    [Unbuilt]
    public static PlatformVisit Wake(SceneObject parent, RocketBody body, OrbitalPlatform platform, int pod, bool drop,
        int seat) => null;

    /// <summary>Stands on the deck; at the lounge's door when x is not a number.</summary>
    [Unbuilt]
    public static PlatformVisit Resume(SceneObject parent, RocketBody body, OrbitalPlatform platform, float x, int seat) => null;

    /// <summary>Sits in the pod while the next biome loads.</summary>
    [Unbuilt]
    public static PlatformVisit Prep(SceneObject parent, RocketBody body, OrbitalPlatform platform, float loaderAt) => null;

    /// <summary>The second player sits straight in the first one's pod.</summary>
    [Unbuilt] public bool SitInPod() => false;
    [Unbuilt] public void SettleCam() { }

    /// <summary>Where to go on from after a save; false when the game can't be saved now.</summary>
    [Unbuilt]
    public bool Resting(out float at)
    {
        at = x;
        return false;
    }
}
