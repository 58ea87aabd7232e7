namespace Tarnwel;

// What the pointer is at, and what the wheel does there.
public sealed partial class UnitForge
{
    /// <summary>Canvas units by which a notch of the wheel scrolls the list of joints.</summary>
    const float ROLL = 39;

    /// <summary>
    /// aimSlot: the slot whose joint the wheel moves. aimKey: the arrow button that lights up for it. −1 for none.
    /// </summary>
    int aimSlot = -1, aimKey = -1;

    /// <summary>Direction in which a notch of the wheel moves the joint.</summary>
    (int X, int Y) aimDir;

    /// <summary>aimZone: the wheel scrolls the joints. aimFilmZoom: it zooms the film.</summary>
    bool aimZone, aimFilmZoom;

    /// <summary>The arrow button that is lit now.</summary>
    (int Slot, int Key) lit = (-1, -1);

    /// <summary>
    /// Place of the pointer on the screen; infinitely far away while it is on something that lies over the window, such as the
    /// launcher or a palette of the cheat bar.
    /// </summary>
    Vector2 Pointer
    {
        get
        {
            for (var part = UiEvents.Over; part != null; part = part.Parent)
                if (part == menu.Window) return GameInput.MouseScreen();
            return new(float.PositiveInfinity);
        }
    }

    /// <summary>
    /// Direction in which the wheel moves a joint: up and down despite the name, and only with Ctrl to the sides.
    /// </summary>
    static (int, int) Sideways => Keyboard.Current is { Ctrl: true } ? (1, 0) : (0, 1);

    /// <summary>Finds what the pointer is at, and marks it in the list and on the film.</summary>
    void Aim()
    {
        var at = Pointer;
        (aimSlot, aimKey, aimZone, aimFilmZoom) = (-1, -1, false, false);
        bool inJoints = !listOpen && Over(jointView, at);
        int param = inJoints ? ParamBoxUnder(at) : -1;
        if (param < 0 && !(inJoints && OnHp(at))) FindAim(at, inJoints);

        HoldPose(param);
        foreach (var slot in slots) slot.Hover.Active = inJoints && Over(slot.Root, at);
        if (lit != (aimSlot, aimKey))
        {
            KeyLit(lit.Slot, lit.Key, lit: false);
            KeyLit(aimSlot, aimKey, lit: true);
            lit = (aimSlot, aimKey);
        }
        for (int i = 0; i < SLOTS; i++) crosses[i].Seam.Color = crosses[i].Tick.Color = i == aimSlot ? SEAM_ON : SEAM;
        var part = hideBox || aimSlot < 0 ? null : PartBox(aimSlot);
        box.Active = part != null;
        if (part is { } r) Outline(box, r);
    }

    /// <summary>Finds what the wheel changes at this place: a joint, the film's zoom, or how far the list is scrolled.</summary>
    void FindAim(Vector2 at, bool inJoints)
    {
        if (inJoints) AimAtKey(at);
        if (aimSlot >= 0) return;
        if (!listOpen && Over(overlay, at))
        {
            if (focusSlot >= 0 && !shape.Whole && Joint(shape, focusSlot) != null) AimAt(focusSlot);
            else if (!wheelZoom) AimAtPart(at);
            aimFilmZoom = aimSlot < 0;
            return;
        }
        if (!inJoints) return;
        aimZone = jointScroll.ContentHeight > jointScroll.ViewHeight + 0.5f;
        for (int i = 0; i < SLOTS && !aimZone && aimSlot < 0; i++)
            if (Over(slots[i].Root, at)) AimAt(i);
    }

    /// <summary>Whether the pointer is on hit points, which react to the wheel by themselves.</summary>
    bool OnHp(Vector2 at)
    {
        foreach (var slot in slots)
            if (Over(slot.Hp, at)) return true;
        return false;
    }

    void AimAt(int slot) => (aimSlot, aimDir) = (slot, Sideways);

    void AimAtKey(Vector2 at)
    {
        for (int i = 0; i < SLOTS && aimSlot < 0; i++)
        {
            for (int key = 0; key < DIRS.Length; key++)
                if (Over(slots[i].Keys[key], at)) (aimSlot, aimKey, aimDir) = (i, key, DIRS[key].X != 0 ? (1, 0) : (0, 1));
            if (aimSlot < 0 && Over(slots[i].Hub, at)) AimAt(i);
        }
    }

    /// <summary>Finds the part under the pointer. Where parts overlap, the chassis (LIFT) comes first, then the head.</summary>
    void AimAtPart(Vector2 at)
    {
        if (shape.Whole || !overlay.TryLocal(at, out var local)) return;
        for (int i = LIFT; i >= 0 && aimSlot < 0; i--)
            if (Joint(shape, i) != null && PartBox(i) is { } r && r.Contains(local - overlay.Rect.Min)) AimAt(i);
    }

    /// <summary>Bounds of a part's pixels on the overlay; null for a slot that is only a point.</summary>
    Rect? PartBox(int slot)
    {
        if (slot > LIFT || shape.Whole || Tex.InkRect(rig.PartRenderer(slot)) is not { } ink) return null;
        Vector2 low = OnFilm(ink.Min - stage.Position), size = Snap(ink.Size * filmScale);
        return new(low.X, low.Y, Math.Max(1, size.X), Math.Max(1, size.Y));
    }

    /// <summary>Makes the unit hold the pose whose number is under the pointer; with −1 it moves freely again.</summary>
    void HoldPose(int param)
    {
        rig.ForceLook = param is NECK_SIDE_R or NECK_SIDE_L ? 0 : Place(NECK_ROW, param) is >= 0 and var pose ? pose + 1 : -1;
        rig.ForceTurn = Place(TURN_ROW, param);
        rig.ForceBodyTurn = Place(BODY_TURN_ROW, param);
        rig.ForceSide = SideR(param) ? 1 : SideL(param) ? -1 : 0;
    }

    /// <summary>Passes a turn of the wheel on to what the pointer is at.</summary>
    void Roll()
    {
        float wheel = GameInput.Wheel();
        if (wheel == 0) return;
        int dir = Math.Sign(wheel);
        if (aimFilmZoom) StepZoom(dir);
        else if (aimZone)
        {
            float most = Math.Max(0, jointScroll.ContentHeight - jointScroll.ViewHeight);
            jointScroll.Offset = Math.Clamp(jointScroll.Offset - ROLL * dir, 0, most);
        }
        else if (aimSlot >= 0 && !shape.Whole) Nudge(aimSlot, dir * aimDir.X, dir * aimDir.Y);
    }
}
