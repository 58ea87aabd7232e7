namespace Tarnwel;

/// <summary>
/// A small window that moves the points of one thing by hand: --tune= names the thing. Code that has such points asks here for
/// each, and gets its own value back unless the window is open on that thing.
/// </summary>
public sealed partial class Tune : Component
{
    const string KEY = "--tune=";

    /// <param name="X">Pixels from the thing's axis, as it faces right.</param>
    /// <param name="Y">Pixels above its sole.</param>
    /// <param name="A">Degrees, or what else the thing's code makes of a point's Z.</param>
    /// <param name="W">How many times as wide as drawn.</param>
    /// <param name="H">How many times as high as drawn.</param>
    readonly record struct Spot(float X, float Y, float A, float W, float H)
    {
        public static readonly Spot Plain = new(0, 0, 0, 1, 1);
    }

    /// <summary>The thing that is tuned; empty for none, null before the launch key is read.</summary>
    [Lasting(Because.LAUNCH_KEY)] static string target;

    /// <summary>values: the tuned points by their names. defaults: the code's own values.</summary>
    [Lasting(Because.TOOL)] static readonly Dictionary<string, Spot> values = [], defaults = [];

    /// <summary>Names of the points, in the order in which the code first asked for them.</summary>
    [Lasting(Because.TOOL)] static readonly List<string> keys = [];
    [Lasting(Because.TOOL)] static int selected;

    /// <summary>Whether the mouse is over the window; the game ignores it then.</summary>
    [Lasting(Because.TOOL)] public static bool MouseOver { get; private set; }

    static string Target => target ??= ReadTarget();

    /// <summary>Whether this is the thing that is being tuned.</summary>
    public static bool Active(string obj) => Target != "" && Target == obj;

    /// <summary>Returns a point as it is tuned. def: the code's own.</summary>
    public static Vector3 Get(string obj, string key, Vector3 def)
    {
        if (!Active(obj)) return def;
        var spot = Find(key, code => code with { X = def.X, Y = def.Y, A = def.Z });
        return new(spot.X, spot.Y, spot.A);
    }

    /// <summary>Returns a part's width and height as multiples of the drawn ones. def: the code's own numbers.</summary>
    public static Vector2 Size(string obj, string key, Vector2 def)
    {
        if (!Active(obj)) return def;
        var spot = Find(key, code => code with { W = def.X, H = def.Y });
        return new(spot.W, spot.H);
    }

    public static bool IsSelected(string key) => keys.Count > 0 && keys[Math.Clamp(selected, 0, keys.Count - 1)] == key;

    /// <summary>
    /// Returns a point as it is tuned now. told: puts the numbers that the code has just given into the default.
    /// </summary>
    static Spot Find(string key, Func<Spot, Spot> told)
    {
        if (!loaded) Load();
        if (!defaults.TryGetValue(key, out var code))
        {
            keys.Add(key);
            code = Spot.Plain;
        }
        defaults[key] = told(code);
        return Now(key);
    }

    static Spot Now(string key) => values.TryGetValue(key, out var tuned) ? tuned : defaults[key];

    /// <summary>
    /// Reads the thing's name from the launch key. The name becomes a file's, so it may only hold letters, digits, "_" and
    /// "-".
    /// </summary>
    static string ReadTarget()
    {
        string arg = LaunchKeys.All.FirstOrDefault(static arg => arg.StartsWith(KEY, StringComparison.Ordinal)) ?? KEY;
        string name = arg[KEY.Length..];
        if (name.All(static c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-')) return name;
        Log.Warn($"Ручная настройка: «{name}» — не имя, в нём могут быть только буквы, цифры, «_» и «-»");
        return "";
    }

    [OnStart(SceneStart.After)]
    static void Boot()
    {
        if (Target == "") return;
        var window = new SceneObject("Tune");
        window.Keep();
        window.Add<Tune>();
    }

    protected override void OnHide() => MouseOver = false;
}
