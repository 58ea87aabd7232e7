using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Shows in how many seconds creatures arrive, over them and over the film's columns, and tells about the one under the pointer.
// The film is the strip with the night's creatures; in names it is also the ribbon.
public sealed partial class RaidRange
{
    static readonly Vector2 NUM_SIZE = new(60, 18);

    /// <summary>nums: the seconds over creatures of the world. colNums: those over the film's columns.</summary>
    readonly List<Label> nums = [], colNums = [];

    /// <summary>
    /// Shows the seconds, unless they are switched off, and a card about the creature under the pointer, in the world or the film.
    /// </summary>
    /// <param name="pointer">The pointer's place in the world; null while it isn't on the world.</param>
    void Creatures(Vector2? pointer)
    {
        var creature = pointer is { } at ? CreatureUnder(at) : null;
        NumberCreatures(creature);
        ColumnNumbers();

        // Index in the film of the creature under the pointer; −1 for none.
        int place = creature == null ? RibbonUnder()
            : ribbonList.FindIndex(exit => bornBy.GetValueOrDefault(exit.Order) == creature);
        FrameSlot(place);
        var spot = creature == null ? default : OverHead(creature, gap: 14);
        Eta eta;
        if (creature != null) eta = Estimate(creature);
        else if (place >= 0 && EtaOf(place, out eta, out creature))
            spot = film.Box.ScreenRect().Min + new Vector2(slots[place].X + slots[place].W / 2, slots[place].Top + 6);
        else
        {
            card.Active = false;
            return;
        }
        if (creature != null) PointOut(creature);
        ShowCard(eta, spot);
    }

    /// <summary>Returns the place on the screen that is "gap" pixels of the world above a creature's head.</summary>
    Vector2 OverHead(Enemy creature, float gap) => OnScreen(creature.Pos + new Vector2(0, 2 * creature.AimHeight + gap));

    Vector2 OnScreen(Vector2 world)
    {
        var at = cam.ToScreen(world);
        return new(at.X, at.Y);
    }

    Enemy CreatureUnder(Vector2 pointer)
    {
        const float BESIDE = 16, ABOVE = 14;
        Enemy best = null;
        float least = float.PositiveInfinity;
        foreach (var creature in w.Enemies)
        {
            if (!creature.Lives() || creature.Hp <= 0) continue;
            var off = Vector2.Abs(creature.AimPoint - pointer);
            float score = off.X + off.Y / 2;
            if (off.X <= BESIDE && off.Y <= creature.AimHeight + ABOVE && score < least) (best, least) = (creature, score);
        }
        return best;
    }

    void NumberCreatures(Enemy hovered)
    {
        int used = 0;
        foreach (var creature in w.Enemies)
        {
            if (!allNums || creature == hovered || !creature.Lives() || creature.Hp <= 0) continue;
            var label = Num(used++);
            ShowTime(label, Estimate(creature));
            Place(label.Box, OverHead(creature, gap: 6), BOTTOM);
        }
        nums.HideFrom(used);
    }

    Label Num(int i)
    {
        while (nums.Count <= i)
        {
            var made = PlainText(root, "", 13, BLUE, TextAlign.BottomCenter);
            made.Box.Size = NUM_SIZE;
            made.Box.Index = 0;
            made.Object.Add<Shadow>().Color = Color.Black.WithAlpha(0.85f);
            nums.Add(made);
        }
        nums[i].Object.Active = true;
        return nums[i];
    }

    /// <summary>Shows, over each column, when its first creature arrives.</summary>
    void ColumnNumbers()
    {
        int used = 0;
        foreach (var column in ribbonGroups)
        {
            if (!allNums || Soonest(column) is not { } eta) continue;
            if (used == colNums.Count) colNums.Add(PlainText(low, "", 11, BLUE, TextAlign.BottomCenter, bold: true));
            var label = colNums[used++];
            label.Object.Active = true;
            label.FontSize = SmallFont(11);
            ShowTime(label, eta);
            var over = column.Top / Unit + new Vector2(FILM_X, FILM_Y + 1);
            At(label, Vector2.Zero, BOTTOM, over, new Vector2(40, NUMBER_H) * ribbonF);
        }
        colNums.HideFrom(used);
    }

    Eta? Soonest(Column column)
    {
        Eta? best = null;
        foreach (int place in column.Places)
            if (EtaOf(place, out var eta, out _) && (best is not { } first || eta.Time < first.Time)) best = eta;
        return best;
    }

    static void ShowTime(Label label, in Eta eta)
    {
        (label.Font, label.Color) = eta.Ok ? (Fonts.Ui, BLUE) : (Fonts.Icons, RED);
        SetText(label, eta.Ok ? Secs(eta.Time) : I_NO);
    }

    /// <summary>
    /// Returns the index in the film of the creature under the mouse, or −1. In a stack, the lowest one is chosen.
    /// </summary>
    int RibbonUnder()
    {
        if (GameInput.DebugMouse is not { } mouse || !rt.Lives() || slots.Length != ribbonList.Count) return -1;
        var at = mouse.Position - film.Box.ScreenRect().Min;
        int best = -1;
        for (int i = 0; i < slots.Length; i++)
            if (slots[i].Contains(at) && (best < 0 || slots[i].Y < slots[best].Y)) best = i;
        return best;
    }

    /// <summary>Draws a frame around a creature in the film; −1 for none.</summary>
    void FrameSlot(int place)
    {
        nextFrame.Active = place >= 0 && place < slots.Length;
        if (!nextFrame.Active) return;
        var slot = slots[place];
        At(nextFrame, Vector2.Zero, Vector2.Zero, slot.Min / Unit + new Vector2(FILM_X, FILM_Y), slot.Size / Unit);
    }

    /// <summary>Frames a creature, and draws a dashed line to its goal.</summary>
    void PointOut(Enemy creature)
    {
        const float DASH_EVERY = 12, DASH = 6;
        if (Inspector.Bounds(creature, out var box)) Frame(box.X, box.Y, box.Right, box.Top, YEL);
        float goal = GoalAt(creature.X).X, y = creature.AimPoint.Y;
        // Two pixels of the screen, but at least one of the world.
        float thick = Math.Max(2 * upp, 1);
        int dir = goal >= creature.X ? 1 : -1;
        for (float x = creature.X + DASH_EVERY * dir; (goal - x) * dir > 0; x += DASH_EVERY * dir)
        {
            float dash = Math.Min(DASH, Math.Abs(goal - x));
            Painter.I?.Rect(new(dir > 0 ? x : x - dash, y - thick / 2), new(dash, thick), YEL, FRAME_ORDER, unlit: true);
        }
    }
}
