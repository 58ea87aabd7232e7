using Frames = System.Collections.Generic.OrderedDictionary<int, Tarnwel.CreatureAvatar.Frame>;

namespace Tarnwel;

// The editor of the portraits: a tile for each creature, in which its picture can be moved and zoomed.
public static partial class CreatureAvatar
{
    const int COLS = 8;

    const float TILE = 64, PICTURE = 60, NAME_H = 14, CELL_GAP = 10;

    /// <summary>Room for the button below the tiles.</summary>
    const float SAVE_H = 32;

    static readonly Vector2 CELL = new(TILE + CELL_GAP, TILE + NAME_H + CELL_GAP), TOP_LEFT = new(0, 1);

    public static float EditorWidth => COLS * CELL.X - CELL_GAP;
    public static float EditorHeight => (Bestiary.All.Count + COLS - 1) / COLS * CELL.Y + SAVE_H;

    /// <summary>Fills a box with the editor. Nothing outside it changes until its button is pressed.</summary>
    /// <param name="saved">Called after the button has saved the portraits; null for none.</param>
    public static void Editor(UiObject box, Action saved)
    {
        Frames work = [];
        List<Outline> lines = [];
        for (int i = 0; i < Bestiary.All.Count; i++)
            AddTile(box, Bestiary.All[i], new Vector2(i % COLS, -(i / COLS)) * CELL, work, lines);
        var button = SettingsMenu.PlainButton(box, "Сохранить", () =>
        {
            Save(work);
            saved?.Invoke();
        });
        SettingsMenu.At(button, Vector2.Zero, Vector2.Zero, Vector2.Zero, new(120, 26));
    }

    static void AddTile(UiObject box, Bestiary.Card card, Vector2 corner, Frames work, List<Outline> lines)
    {
        var panel = SettingsMenu.Panel(box, card.Title, Color.White.WithAlpha(0.06f));
        SettingsMenu.At(panel, TOP_LEFT, TOP_LEFT, corner, new(TILE));
        var line = panel.Add<Outline>();
        line.Color = SettingsMenu.LINE;
        lines.Add(line);
        var caption = SettingsMenu.PlainText(box, card.Title, 9, SettingsMenu.MUTED, TextAlign.TopCenter);
        SettingsMenu.At(caption, TOP_LEFT, TOP_LEFT, corner - new Vector2(CELL_GAP / 2, TILE + 1), new(CELL.X, NAME_H));

        var pic = CreaturePicker.Picture(panel, "pic");
        work[card.Number] = Get(card.Number);
        Show(work[card.Number]);
        panel.Add<Tile>().Init(PICTURE, work[card.Number], Show, () =>
        {
            foreach (var other in lines) other.Color = other == line ? SettingsMenu.ACCENT : SettingsMenu.LINE;
        });

        void Show(Frame frame) => Fit(pic, card, PICTURE, MIDDLE, Vector2.Zero, work[card.Number] = frame);
    }

    /// <summary>Lets a picture be dragged within its box, and zoomed by the wheel.</summary>
    public sealed class Tile : Component, IPointerDown, IDrag, IScroll
    {
        const float ZOOM_STEP = 1.1f, ZOOM_MIN = 0.2f, ZOOM_MAX = 8;

        float side;
        Frame frame;
        Action<Frame> show;
        Action pressed;

        public void Init(float size, Frame from, Action<Frame> onChange, Action onPress = null) =>
            (side, frame, show, pressed) = (size, from, onChange, onPress);

        /// <summary>Takes the press, so that nothing behind the tile does.</summary>
        public void OnPointerDown(PointerEvent e) => pressed?.Invoke();

        public void OnDrag(PointerEvent e)
        {
            var shift = e.Delta / (side * (((UiObject)Object).Canvas?.ScaleFactor ?? 1));
            show(frame = frame with { X = frame.X + shift.X, Y = frame.Y + shift.Y });
        }

        public void OnScroll(PointerEvent e)
        {
            if (e.Wheel.Y == 0) return;
            float scale = e.Wheel.Y > 0 ? frame.Scale * ZOOM_STEP : frame.Scale / ZOOM_STEP;
            show(frame = frame with { Scale = Math.Clamp(scale, ZOOM_MIN, ZOOM_MAX) });
        }
    }
}
