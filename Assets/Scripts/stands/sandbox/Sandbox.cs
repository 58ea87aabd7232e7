namespace Tarnwel;

/// <summary>The test ground: an empty place for experiments, and the host of all other stands.</summary>
public sealed partial class Sandbox : Component
{
    public enum Preset { Empty, Polygon, Garden, Parade, Yard, Fit, Packs, Titan, Rocket }

    /// <summary>How far the view can go to both sides.</summary>
    public const float HALF = 900;

    /// <summary>Where the next test ground begins, after the scene is loaded anew.</summary>
    [Lasting(Because.STAND)] public static Preset? Remember;

    /// <summary>The empty ground itself is open.</summary>
    [Unbuilt] public bool IsOpen { get; private set; }
    [Unbuilt] public Preset At { get; private set; }
    [Unbuilt] public bool HeroHere { get; private set; }

    /// <summary>The tree that was put there last.</summary>
    [Unbuilt] public TreeCore Tree { get; private set; }

    [Unbuilt] public event Action Changed { add { } remove { } }

    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>Opens the preset a little later, then runs a test on it.</summary>
    [Unbuilt] public void StartWith(Preset p, Action then) { }
    [Unbuilt] public void Show(Preset p) { }
    [Unbuilt] public bool Standing(Preset p) => false;
    [Unbuilt] public void CloseAll() { }

    /// <summary>Starts the test ground as a second copy of the game.</summary>
    [Unbuilt] public static void Launch() { }

    /// <summary>Puts everything once, and logs how it went.</summary>
    [Unbuilt] public void SelfTest() { }

    /// <summary>The number of things written or read; −1 when it failed.</summary>
    [Unbuilt] public int SaveSlot() => -1;
    [Unbuilt] public int LoadSlot() => -1;
}
