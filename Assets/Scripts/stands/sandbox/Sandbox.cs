namespace Tarnwel;

/// <summary>The test ground: an empty place for experiments, and the host of every <see cref="TestStand"/>.</summary>
public sealed partial class Sandbox : Component
{
    public enum Preset { Empty, Polygon, Garden, Parade, Yard, Fit, Packs, Titan, Rocket }

    /// <summary>Pixels that the view can go to either side of the middle.</summary>
    public const float HALF = 900;

    /// <summary>The stand to open after the scene has been loaded again; null for the one that the launch keys name.</summary>
    [Lasting(Because.STAND)] public static Preset? Remember;

    readonly World.Roster roster = new();
    World w;
    SceneObject root;

    /// <summary>Place in the world at the middle of the view.</summary>
    float pan;

    /// <summary>Whether the empty ground itself is open, rather than another stand.</summary>
    public bool IsOpen => root != null;

    /// <summary>The stand that was opened last, even if it has been closed since; Empty for the ground itself.</summary>
    public Preset At { get; private set; }
    /// <summary>Whether the hero is on the empty ground; false while he is on another stand.</summary>
    public bool HeroHere => IsOpen && w.HeroOnStand;

    /// <summary>Whether names are shown over the things.</summary>
    public bool Labels;

    /// <summary>The tree that was last put on the empty ground; null without one.</summary>
    public TreeCore Tree { get => field.Alive(); internal set; }

    /// <summary>Raised after every change that the panel shows.</summary>
    public event Action Changed;

    public SceneObject Root => root;

    public void Init(World world) => w = world;

    void Open()
    {
        if (IsOpen) return;
        At = Preset.Empty;
        root = w.LendStage("SandboxStage", roster);
        pan = 0;
        w.PlaceCamera(pan, World.StandZoom);
        Changed?.Invoke();
    }

    void Close()
    {
        if (!IsOpen) return;
        root = null;
        w.TakeStageBack();
        Changed?.Invoke();
    }

    /// <summary>Starts the open stand afresh. The empty ground loses all its things.</summary>
    public void Clear()
    {
        if (!IsOpen)
        {
            var at = At;
            CloseAll();
            Show(at);
            return;
        }
        if (w.WipeStage()) w.BringHero(pan);
        Changed?.Invoke();
    }

    public void ToggleHero()
    {
        if (!w.SendHeroHome()) w.BringHero(pan);
        Changed?.Invoke();
    }

    /// <summary>Puts a thing of the catalogue down in the middle of the view.</summary>
    public void Put(SandboxKit.Item item)
    {
        if (item == null || !IsOpen) return;
        item.Put(Maths.Round(pan + item.Offset));
        Changed?.Invoke();
    }

    /// <summary>Runs a tick of the empty ground.</summary>
    public void Tick(float dt)
    {
        Pick();
        Frame(); // around the picked thing
        pan = w.LookAlong(pan, HALF, dt);
    }
}
