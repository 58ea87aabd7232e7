namespace Tarnwel;

/// <summary>The test stand for the tree and those who tend it.</summary>
public sealed partial class Garden : Component
{
    /// <summary>How far the hero can go to both sides.</summary>
    public const float HALF = 630;

    /// <summary>Robots work where they stand.</summary>
    [Lasting(Because.TOOL)] public static bool Still;

    [Unbuilt] public bool IsOpen { get; private set; }
    [Unbuilt] public bool HeroHere { get; private set; }
    [Unbuilt] public TreeCore Tree { get; private set; }

    /// <summary>The stand's own meadow, drawn in place of the world's.</summary>
    [Unbuilt] public Meadow Meadow { get; private set; }

    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Open() { }
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>A tree with its whole crew; solo with a single builder.</summary>
    [Unbuilt] public void TreeDemo(bool solo) { }
    [Unbuilt] public void AddHero(float x) { }
}
