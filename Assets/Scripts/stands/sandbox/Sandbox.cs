namespace Tarnwel;

/// <summary>The test ground: an empty place for experiments, and the host of all other stands.</summary>
public sealed partial class Sandbox : Component
{
    public enum Preset { Empty, Polygon, Garden, Parade, Yard, Fit, Packs, Titan, Rocket }

    /// <summary>How far the view can go to both sides.</summary>
    public const float HALF = 900;

    /// <summary>Where the next test ground begins, after the scene is loaded again.</summary>
    [Lasting(Because.STAND)] public static Preset? Remember;

    readonly World.Roster roster = new();
    World w;
    SceneObject root;

    /// <summary>The middle of the view.</summary>
    float pan;

    /// <summary>The empty ground itself is open.</summary>
    public bool IsOpen => root != null;
    public Preset At { get; private set; }
    public bool HeroHere => IsOpen && w.HeroOnStand;

    /// <summary>Names stand over the things.</summary>
    public bool Labels;

    /// <summary>The tree that was put there last.</summary>
    public TreeCore Tree { get => field.Alive(); internal set; }

    /// <summary>After whatever the panel shows.</summary>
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

    /// <summary>Restarts the open stand. The empty ground starts without its things.</summary>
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

    /// <summary>Puts a thing of the catalogue into the view.</summary>
    public void Put(SandboxKit.Item item)
    {
        if (item == null || !IsOpen) return;
        item.Put(Maths.Round(pan + item.Offset));
        Changed?.Invoke();
    }

    /// <summary>A frame of the empty ground.</summary>
    public void Tick(float dt)
    {
        Pick();
        Frame();
        pan = w.LookAlong(pan, HALF, dt);
    }
}
