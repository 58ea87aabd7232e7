using Frame = Tarnwel.CreatureAvatar.Frame;
using Frames = System.Collections.Generic.OrderedDictionary<string, Tarnwel.CreatureAvatar.Frame>;

namespace Tarnwel;

// The editor of the frames, which say what part of its picture an avatar shows: a tile for each avatar, in which the picture is
// dragged, and zoomed by the wheel.
public static partial class RobotAvatar
{
    /// <summary>Number of tiles in a row.</summary>
    const int COLS = 8;

    /// <summary>
    /// Pixels: side of a tile, height of its name, gap between tiles, and heights of the button's row, of a heading with its gap,
    /// and of its text.
    /// </summary>
    const float TILE = 64, NAME_H = 22, CELL_GAP = 10, SAVE_H = 32, HEAD_H = 22, TITLE_H = 18;
    static readonly Vector2 CELL = new(TILE + CELL_GAP, TILE + NAME_H + CELL_GAP), SAVE_SIZE = new(120, 26), TOP_LEFT = new(0, 1);

    /// <summary>
    /// A picture of which the avatar shows a part. Sub is the second line below it, which may be empty. Compose is null if there
    /// is no picture yet.
    /// </summary>
    public sealed record Pic(string Key, string Title, string Sub, Composer Compose);

    public static float EditorWidth => COLS * CELL.X - CELL_GAP;
    public static float EditorHeight => SAVE_H + Rows().Sum(static group => GroupHeight(group.Pics));

    static float GroupHeight(List<Pic> pics) => HEAD_H + CELL.Y * ((pics.Count + COLS - 1) / COLS);

    /// <summary>Returns the groups of avatars, each with its heading. A group fills as many rows of tiles as it needs.</summary>
    public static List<(string Title, List<Pic> Pics)> Rows() =>
    [
        ("Роботы", [.. RobotPicker.Units(hero: true, armedOnly: false).Select(u => new Pic(Key(u), u.Title, u.Sub, Picture(u)))]),
        ("Шагоходы", [.. WalkerKind.Names.Select(w => new Pic(WalkerKey(w.Id), w.Title, "", Picture(WalkerSprite(w.Id))))]),
        ("Питомцы", [.. PetHall.Keys.Select(key => new Pic(PetKey(key), PetHall.Name(key), "", Picture(PetSprite(key))))]),
    ];

    /// <summary>Fills a box with the editor. Nothing outside it changes until its button is pressed.</summary>
    public static void Editor(UiObject box, Action saved)
    {
        Frames work = [];
        float y = 0;
        foreach (var (title, pics) in Rows())
        {
            var heading = SettingsMenu.PlainText(box, title, 12, SettingsMenu.MUTED, TextAlign.BottomLeft);
            SettingsMenu.At(heading, TOP_LEFT, TOP_LEFT, new(0, y), new(EditorWidth, TITLE_H));
            for (int i = 0; i < pics.Count; i++)
                Cell(box, pics[i], work, new(i % COLS * CELL.X, y - HEAD_H - i / COLS * CELL.Y));
            y -= GroupHeight(pics);
        }
        var button = SettingsMenu.PlainButton(box, "Сохранить", () =>
        {
            Save(work);
            saved?.Invoke();
        });
        SettingsMenu.At(button, Vector2.Zero, Vector2.Zero, Vector2.Zero, SAVE_SIZE);
    }

    static void Cell(UiObject box, Pic pic, Frames work, Vector2 corner)
    {
        work[pic.Key] = Get(pic.Key);
        var panel = SettingsMenu.Panel(box, pic.Title, Color.White.WithAlpha(0.06f));
        SettingsMenu.At(panel, TOP_LEFT, TOP_LEFT, corner, new(TILE));
        panel.Get<Image>().CatchesPointer = pic.Compose != null;
        var holder = Holder(panel);
        SettingsMenu.At(holder, MIDDLE, MIDDLE, Vector2.Zero, new(TILE));
        Lay(holder, pic.Compose, TILE, work[pic.Key]);
        if (pic.Compose != null)
            panel.Add<CreatureAvatar.Tile>().Init(TILE, work[pic.Key],
                frame => Lay(holder, pic.Compose, TILE, work[pic.Key] = frame));

        string words = pic.Sub.Length > 0 ? pic.Title + "\n" + pic.Sub : pic.Title;
        var caption = SettingsMenu.PlainText(box, words, 9, SettingsMenu.MUTED, TextAlign.TopCenter);
        SettingsMenu.At(caption, TOP_LEFT, TOP_LEFT, corner - new Vector2(CELL_GAP / 2, TILE + 1), new(CELL.X, NAME_H));
    }
}
