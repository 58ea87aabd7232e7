namespace Tarnwel;

/// <summary>
/// A kind of walker, by what it goes on: legs, tracks and so on. Its id names its motion values in the settings; its sheet names
/// all its pictures.
/// </summary>
public abstract class WalkerKind
{
    const string KEY = "--walker=";

    public static readonly WalkerKind Legs = new LegsWalker();
    public static readonly WalkerKind Spider = new SpiderWalker();
    public static readonly WalkerKind Tracks = new TracksWalker();

    /// <summary>The kinds that players can have.</summary>
    public static readonly WalkerKind[] All = [Legs, Spider, Tracks];

    /// <summary>The kinds that have values in the settings: those in All, and two that the game doesn't have.</summary>
    public static readonly (string Id, string Title)[] Names =
    [
        ("legs", "Ноги"),
        ("spider", "Паук"),
        ("tracks", "Гусеницы"),
        ("hover", "Ховер"),
        ("wheels", "Колёса"),
    ];

    /// <summary>The kind that a new hero starts with: the one that the launch key names, or else the biome's own.</summary>
    public static WalkerKind Start
    {
        get
        {
            foreach (string key in LaunchKeys.OfWorld)
            {
                if (!key.StartsWith(KEY, StringComparison.Ordinal)) continue;
                if (Array.Find(All, kind => kind.Id == key[KEY.Length..]) is { } asked) return asked;
                Log.Error($"Ключ {key}: такого вида шагохода нет — legs, spider или tracks");
            }
            return Biomes.Current.Walker;
        }
    }

    public abstract string Id { get; }
    public abstract WalkerSheet Sheet { get; }

    /// <summary>Whether it crosses water. None of the kinds in All does.</summary>
    public virtual bool Flies => Id == "hover";

    /// <summary>Makes the cabin of a walker. Its pictures hang under the root.</summary>
    /// <param name="glass">Number of the colour of its panes, which is its player's.</param>
    public abstract WalkerCabin NewCabin(SceneObject root, int glass);

    /// <summary>Plays the sounds and dust of a frame that the walk has gone through: a foot lands, a joint hums.</summary>
    /// <param name="k">Speed of the walk as a share of the cruise, 0 to 1.</param>
    /// <param name="back">Side to which dirt flies, −1 or 1.</param>
    public abstract void Passed(Protagonist hero, int frame, float k, int back, bool boost);

    /// <summary>This kind's motion values in the settings.</summary>
    public GameConfig.WalkerCfg Move => GameConfig.WalkerOf(Id);
}
