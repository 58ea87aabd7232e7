/*
 * Builds a foldable list with one clickable row for each entry of Achievements.KINDS.
 * AchievementBoard hands y down the list: a row hangs its top there and returns the y 44 units
 * lower, where the next begins. What is held and how far the rest has come is read while a row is
 * built, so a standing row doesn't follow later changes.
 */
namespace Tarnwel;

// All achievements with the party's progress; a click shows one's card.
public sealed partial class SettingsMenu
{
    const string ALL_ACHIEVEMENTS = "Все достижения";

    /// <summary>
    /// A row's background shows only under the pointer, nearly clear: colours mix in linear light, where white soon glares.
    /// </summary>
    static readonly Tints ACH_TINTS = Tints.Standard with
    {
        Normal = Color.White.WithAlpha(0),
        Selected = Color.White.WithAlpha(0),
        Highlighted = Color.White.WithAlpha(0.008f),
        Pressed = Color.White.WithAlpha(0.018f),
    };

    float AchievementBoard(UiObject parent, float y)
    {
        y = FoldRow(parent, ALL_ACHIEVEMENTS, y, out bool shut);
        if (shut) return y;
        foreach (var kind in Achievements.KINDS) y = AchievementRow(parent, kind, y);
        return y;
    }

    float AchievementRow(UiObject parent, Achievements.Kind kind, float y)
    {
        const float ACH_ROW_H = 44, ACH_ICON = 32, ACH_TEXT_X = 56, RIGHT_ROOM = 24, GAP = 8;
        var row = Panel(parent, "ach_" + kind.Id, Color.White);
        Fill(row, TOP_LEFT, TOP_RIGHT, new(0, y - ACH_ROW_H), new(0, y));
        var button = row.Add<Button>();
        button.Tints = ACH_TINTS;
        button.Clicked += () => AchievementToast.Preview(kind.Id);
        Fill(Panel(row, "line", LINE), Vector2.Zero, BOTTOM_RIGHT, Vector2.Zero, new(0, 1));

        // Without a picture of that name the row has no icon, and the texts keep their place.
        if (AssemblyMenu.First("ach_" + kind.Id) is { } picture) Icon(row, picture, Color.White, new(12, 0), new(ACH_ICON));
        At(Label(row, kind.Title, 15, TEXT, TextAlign.Left), LEFT, LEFT, new(ACH_TEXT_X, 9), new(420, 20));
        At(Label(row, kind.Desc, 12, MUTED, TextAlign.Left), LEFT, LEFT, new(ACH_TEXT_X, -9), new(520, 18));

        var mark = Label(row, "получено", 12, ACH_GOT, TextAlign.Right);
        At(mark, RIGHT, RIGHT, new(-RIGHT_ROOM, 0), new(120, 18));
        mark.Enabled = Achievements.Has(kind.Id);
        // Room for the mark is kept even when it is hidden, so bars end at the same x in all rows:
        // with a mark 60 wide, at -24 - 60 - 8 = -92.
        if (Achievements.Progress(kind.Id, out int have, out int need))
            ProgressBar(row, have, need, mark.Enabled ? ACH_GOT : ACH_BAR_FILL, -RIGHT_ROOM - mark.PreferredWidth - GAP);
        return y - ACH_ROW_H;
    }

    /// <summary>
    /// Adds the numbers, and below them a bar one screen pixel high. Both end at x, measured from the row's right edge.
    /// </summary>
    static void ProgressBar(UiObject row, int have, int need, Color color, float x)
    {
        const float ACH_BAR_W = 140, BAR_Y = -8;
        At(Label(row, $"{have} / {need}", 12, TEXT, TextAlign.Right), RIGHT, RIGHT, new(x, 4), new(ACH_BAR_W, 18));
        // A goal below 1 counts as no progress, which avoids dividing by zero. 3 of 4 colours 105
        // of the 140 units; a count past the goal stops at full width.
        float pixel = 1 / (row.Canvas?.ScaleFactor ?? 1), done = need < 1 ? 0 : Maths.Clamp01((float)have / need);
        BarBit(row, "bar back", Color.White, new(x - ACH_BAR_W, BAR_Y), ACH_BAR_W, pixel);
        BarBit(row, "bar", color, new(x - ACH_BAR_W, BAR_Y), ACH_BAR_W * done, pixel);
        BarBit(row, "bar end", color, new(x - pixel, BAR_Y), pixel, pixel);
    }

    /// <summary>
    /// Hangs a bit by its left edge, so it grows to the right; the pointer passes through it to the
    /// row's button.
    /// </summary>
    static void BarBit(UiObject row, string name, Color color, Vector2 at, float w, float h)
    {
        var bit = Panel(row, name, color);
        bit.Get<Image>().CatchesPointer = false;
        At(bit, RIGHT, LEFT, at, new(w, h));
    }
}
