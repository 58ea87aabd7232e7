using System.Globalization;

namespace Tarnwel;

// What palettes remember: whether they stay open and where they were put; those with Look.Tools also their order and columns.
public static partial class Picker
{
    const int COLS_MIN = 3, COLS_MAX = 5;

    public static int ToolCols => Math.Clamp(Maths.RoundInt(GameConfig.I.game.pickerCols), COLS_MIN, COLS_MAX);

    /// <summary>Whether creatures are sorted by name; otherwise they keep the order of the bestiary.</summary>
    public static bool ByName => GameConfig.I.game.pickerByName > 0.5f;

    /// <summary>A pinned palette stays open after a choice.</summary>
    public static bool Pinned(string key) => Entries(GameConfig.I.game.pickerPins).Contains(key);

    public static void TogglePin(string key)
    {
        string[] added = Pinned(key) ? [] : [key];
        GameConfig.ChangeFields(config =>
        {
            var others = Entries(config.game.pickerPins).Where(pin => pin != key);
            config.game.pickerPins = string.Join(';', [.. others, .. added]);
        });
    }

    static string[] Entries(string list) => (list ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Remembers a palette's upper left corner as "key:x,y", in shares of the screen from its lower left corner.</summary>
    static void Remember(string key, Vector2 screen, UiObject host)
    {
        Rect root = SettingsMenu.RootOf(host).ScreenRect();
        float x = (screen.X - root.X) / Math.Max(1, root.W), y = (screen.Y - root.Y) / Math.Max(1, root.H);
        string place = string.Create(CultureInfo.InvariantCulture, $"{key}:{x:0.####},{y:0.####}");
        GameConfig.ChangeFields(config =>
        {
            var others = Entries(config.game.pickerPlaces).Where(entry => KeyOf(entry) is { } other && other != key);
            config.game.pickerPlaces = string.Join(';', [.. others, place]);
        });
    }

    /// <summary>The key of an entry; null if the entry is damaged.</summary>
    static string KeyOf(string entry) => entry.LastIndexOf(':') is > 0 and var end ? entry[..end] : null;

    static bool TryPlace(string key, UiObject host, out Vector2 corner)
    {
        corner = default;
        foreach (string entry in Entries(GameConfig.I.game.pickerPlaces))
        {
            if (KeyOf(entry) != key || entry[(key.Length + 1)..].Split(',') is not [var x, var y]) continue;
            if (!TryNumber(x, out float shareX) || !TryNumber(y, out float shareY)) continue;
            Rect root = SettingsMenu.RootOf(host).ScreenRect();
            corner = host.ToLocal(root.Min + new Vector2(shareX, shareY) * root.Size);
            return true;
        }
        return false;
    }

    static bool TryNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    /// <summary>Moves a palette that is dragged by its head or margins, and keeps it in a window that gets smaller.</summary>
    sealed class Grip : Component, IDrag, IEndDrag
    {
        UiObject panel, host;
        string key;

        public void Init(UiObject panel, UiObject host, string key) => (this.panel, this.host, this.key) = (panel, host, key);

        protected override void OnFrame() => panel.Place = Within(host, panel.Place, panel.Size);

        public void OnDrag(PointerEvent e) =>
            panel.Place = Within(host, panel.Place + e.Delta / (host.Canvas?.ScaleFactor ?? 1), panel.Size);

        public void OnEndDrag(PointerEvent e)
        {
            Rect at = panel.ScreenRect();
            Remember(key, new(at.X, at.Top), host);
        }
    }
}
