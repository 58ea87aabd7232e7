using System.Globalization;
using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// What is wrong with the world: a line that sums it up, and buttons that lead to the first troubles.
public sealed partial class LayoutScreen
{
    /// <summary>Maximum number of troubles that get a button.</summary>
    const int TROUBLE_CHIPS = 4;
    const int FONT = 16;

    /// <summary>Seconds for which the line is green after its seed was copied.</summary>
    const float COPIED_TIME = 0.6f;

    /// <summary>Pace at which a trouble flashes, in radians per second.</summary>
    const float FLASH_PACE = 12;

    /// <summary>Seconds in which a trouble flashes twice.</summary>
    const float FLASH_TIME = 4 * Maths.PI / FLASH_PACE;

    /// <summary>Gap between the troubles' buttons, and their height.</summary>
    const float CHIP_GAP = 8, CHIP_H = 18;

    /// <summary>Y of the troubles' buttons if they fit beside the bar's upper row.</summary>
    const float CHIPS_Y = -41;

    static readonly Color GOOD = new(0.45f, 0.95f, 0.5f), FLASH_INK = new(1, 0.15f, 0.15f);

    Label info;
    readonly List<Label> troubleChips = [];

    /// <summary>X at which the bar's upper row of buttons ends; the troubles' buttons follow it.</summary>
    float upperEnd;

    /// <summary>Seconds since the seed was copied, and since a trouble began to flash.</summary>
    float copiedAge = float.MaxValue, flashAge = float.MaxValue;
    Layout.Trouble flashTrouble;

    void CopySeed()
    {
        Desktop.Clipboard = World.Seed.ToString(CultureInfo.InvariantCulture);
        copiedAge = 0;
    }

    /// <summary>Updates everything on the screen to the present choices.</summary>
    void Refresh()
    {
        if (troubles != null)
        {
            info.Text = Summary();
            FitTroubleChips();
        }
        LightToggles();
        foreach (var group in marks) group.Root.Active = group.Glow < 0 ? marksShown : lit[group.Glow];
        Arrange();
    }

    string Summary()
    {
        int behind = world.Backdrops.Count(static house => house.Lives() && house.Depth > 0);
        string wrong = troubles.Count > 0 ? $"нарушений {troubles.Count}:" : "нарушений нет";
        return string.Create(CultureInfo.InvariantCulture,
            $"Разметка №{number} · зерно {World.Seed} · домов {world.Backdrops.Count}, внахлёст позади {behind} · ") +
            $"окон чтения {windows.Count} · {wrong}";
    }

    internal static string ChipText(Layout.Trouble trouble, int index, int count)
    {
        int last = Math.Min(count, TROUBLE_CHIPS) - 1;
        string end = index < last ? ";" : count > TROUBLE_CHIPS ? "; …" : "";
        return $"<color=#FF4033>{trouble.What}</color> у {Maths.RoundInt(trouble.X)} — {trouble.With}{end}";
    }

    /// <summary>
    /// Places the troubles' buttons after the bar's upper row, or on lines of their own if there is too little room.
    /// </summary>
    void FitTroubleChips()
    {
        int count = Math.Min(troubles.Count, TROUBLE_CHIPS);
        float wide = 0, room = root.Rect.W - PAD;
        for (int i = 0; i < count; i++)
        {
            if (i == troubleChips.Count) troubleChips.Add(NewChip(i));
            troubleChips[i].Text = ChipText(troubles[i], i, troubles.Count);
            wide += MathF.Ceiling(troubleChips[i].PreferredWidth) + CHIP_GAP;
        }
        bool apart = upperEnd + wide > room;
        var at = apart ? new Vector2(PAD, -BAR_H) : new(upperEnd + CHIP_GAP, CHIPS_Y);
        foreach (var chip in troubleChips)
        {
            float width = MathF.Ceiling(chip.PreferredWidth);
            if (at.X > PAD && at.X + width > room) at = new(PAD, at.Y - CHIP_H);
            At(chip, TOP_LEFT, TOP_LEFT, at, new(width, CHIP_H));
            at.X += width + CHIP_GAP;
        }
        area.OffsetMax = new(-PAD, apart ? at.Y - CHIP_H - CHIP_GAP : -BAR_H);
    }

    Label NewChip(int index)
    {
        var chip = Pixel(root, "", FONT, TEXT, TextAlign.TopLeft);
        chip.CatchesPointer = true;
        chip.Object.Add<Button>().Clicked += () => FocusTrouble(index);
        chip.Object.Add<HoverTip>().Init(index.ToString(CultureInfo.InvariantCulture), HoverTrouble);
        return chip;
    }

    void FocusTrouble(int i)
    {
        if (troubles == null || i < 0 || i >= troubles.Count) return;
        (flashTrouble, flashAge) = (troubles[i], 0);
        LookAt(flashTrouble.X, ZOOM_OPEN);
    }

    void HoverTrouble(string index)
    {
        if (int.TryParse(index, CultureInfo.InvariantCulture, out int i) && i >= 0 && i < troubles.Count)
            (flashTrouble, flashAge) = (troubles[i], 0);
    }

    void TickVerdict(float dt)
    {
        copiedAge += dt;
        info.Color = copiedAge < COPIED_TIME ? GOOD : TEXT;
        flashAge += dt;
        for (int host = 0; host < hosts.Length; host++) Flash(host);
    }

    /// <summary>Lets a red band pulse over a trouble, if it is in view there.</summary>
    /// <param name="host">Index in "hosts": a row of the map's picture, or the lens.</param>
    void Flash(int host)
    {
        // Screen pixels: the band's least width in a row, and how far it reaches past either end of the trouble.
        const float LEAST_W = 8, BEYOND_SPAN = 3;
        var on = Of(host);
        bool wanted = flashAge < FLASH_TIME && hosts[host].Active;
        var view = wanted ? WorldOf(host) : default;
        wanted &= flashTrouble.Hi > view.X && flashTrouble.Lo < view.Right;
        if (!wanted)
        {
            if (on.Flash != null) on.Flash.Active = false;
            return;
        }
        if (on.Flash == null)
        {
            on.Flash = Panel(hosts[host], "flash", FLASH_INK);
            on.Flash.Get<Image>().CatchesPointer = false;
        }
        on.Flash.Active = true;
        on.Flash.Index = int.MaxValue;
        float lo = Maths.Clamp01((flashTrouble.Lo - view.X) / view.W), hi = Maths.Clamp01((flashTrouble.Hi - view.X) / view.W);
        float beyond = host == LENS ? BEYOND_SPAN : Math.Max((LEAST_W - (hi - lo) * hosts[host].Rect.W) / 2, BEYOND_SPAN);
        Place(on.Flash, new(lo, 0), new(hi, 1), new(2 * beyond, 0), MIDDLE);
        on.Flash.Get<Image>().Color = FLASH_INK.WithAlpha(0.15f + 0.45f * (0.5f - 0.5f * Maths.Cos(FLASH_PACE * flashAge)));
    }

    void ShowTip(string text)
    {
        if (!cursorTip.Lives()) return;
        var plate = cursorTip.Object.Parent;
        cursorTip.Text = text;
        plate.Active = text.Length > 0;
        plate.Index = int.MaxValue;
    }
}
