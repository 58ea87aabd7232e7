namespace Tarnwel;

/// <summary>What a walker goes on. Its id names its box of motion values and its sheets.</summary>
public abstract class WalkerKind
{
    public static readonly WalkerKind Legs = new LegsWalker();

    public static readonly WalkerKind Spider = new SpiderWalker();

    public static readonly WalkerKind Tracks = new TracksWalker();

    /// <summary>The kinds that exist.</summary>
    public static readonly WalkerKind[] All = [Legs, Spider, Tracks];

    /// <summary>Every kind that has values in the settings, built or not.</summary>
    public static readonly (string Id, string Title)[] Names =
    [
        ("legs", "Ноги"),
        ("spider", "Паук"),
        ("tracks", "Гусеницы"),
        ("hover", "Ховер"),
        ("wheels", "Колёса"),
    ];

    /// <summary>What a new hero starts with.</summary>
    [Unbuilt] public static WalkerKind Start => Legs;

    public abstract string Id { get; }

    [Unbuilt] public virtual WalkerSheet Sheet => null;
    public virtual bool Flies => Id == "hover";

    /// <summary>The cabin's pictures hang under the root.</summary>
    [Unbuilt] public virtual WalkerCabin NewCabin(SceneObject root, int glass) => null;

    public GameConfig.WalkerCfg Move => GameConfig.WalkerOf(Id);
}
