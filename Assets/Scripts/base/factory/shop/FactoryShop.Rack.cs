namespace Tarnwel;

// The rack: the parts to the left and right of the robot, which slide along with each step.
public partial class FactoryShop
{
    /// <summary>Pixels from one part of a row to the next.</summary>
    const float RACK_STEP = 64;

    /// <summary>Pixels that a part rises when it appears.</summary>
    const float RISE_DROP = 14;

    /// <summary>Sprites for the rack's parts; the first rackUsed of them are shown in this frame.</summary>
    readonly List<SpriteRenderer> rack = [];
    int rackUsed;

    /// <summary>
    /// Place of the part that is k places to the right of its row's middle. The middle part (k = 0) sits on the robot; "before"
    /// gives its place there before the last change.
    /// </summary>
    Vector2 Place(int row, int k, bool before = false) =>
        new Vector2(LiftX, 0) + (k == 0 ? (before ? fitWas : fitAt)[row] : new(RACK_STEP * k, TIER[row]));

    /// <summary>The place u steps from the middle, also between two parts.</summary>
    Vector2 PlaceAt(int row, float u)
    {
        int k = Maths.FloorInt(u);
        return Maths.Lerp(Place(row, k), Place(row, k + 1), u - k);
    }

    /// <summary>Picture of a row's part.</summary>
    Sprite Face(int row, int index)
    {
        string sheet = row switch
        {
            ROW_HEAD => HeadSheet(RobotParts.Heads[index]),
            ROW_BODY => SelectedHead.Bodies[index].Sheet,
            _ => SelectedHead.Chassis[index].Sheet,
        };
        return Tex.Maybe(RobotLook.Sheet(sheet)) is [var first, ..] ? first : null;
    }

    /// <summary>A head as it looks on the body that it comes with: the one at the place that is chosen now.</summary>
    string HeadSheet(RobotParts.Head head) => Rig.VisorSheet(head.Sheet, head.Bodies[Pick(bodyIndex, head.Bodies.Count)].Sheet);

    /// <summary>Middle of a picture's upper edge.</summary>
    static Vector2 Crown(Sprite face) => face.Lives() ? new(face.Bounds.X + face.Bounds.W / 2, face.Bounds.Top) : default;

    /// <summary>Index of the part k places from the middle; −1 for none. The middle part is never its own neighbour.</summary>
    int Neighbour(int row, int k)
    {
        int total = RowTotal(row);
        return k != 0 && Math.Abs(k) >= total ? -1 : Near(RowIndex(row), k, total);
    }

    void FillRack()
    {
        locks.Clear();
        rackUsed = 0;
        for (int row = 0; row < ROWS; row++)
        {
            bool rising = RiseAt(row) < 1;
            previewRig.HidePart(row, row == dragRow || rising || Sliding(row));
            if (row == dragRow) ShowDragged(row);
            else if (rising) ShowRising(row, RiseAt(row));
            else if (Sliding(row)) ShowSliding(row, slideDir[row], Ease.Smooth(slideT[row] / SLIDE));
            else ShowResting(row);
        }
        rack.HideFrom(rackUsed);
    }

    void ShowRising(int row, float risen)
    {
        for (int k = -1; k <= 1; k++)
        {
            var at = Place(row, k) - new Vector2(0, RISE_DROP * (1 - risen));
            Show(row, k, at, alpha: risen, middle: k == 0 ? 1 : 0, locked: k == 0 ? risen : 0);
        }
    }

    void ShowResting(int row)
    {
        if (row == ROW_HEAD)
            MarkLock(preview.ToWorld(previewRig.PartAt(ROW_HEAD) + Crown(Face(row, headIndex))), headIndex, alpha: 1);
        for (int side = -1; side <= 1; side += 2) Show(row, side, Place(row, side), alpha: 1, middle: 0, locked: 0);
    }

    /// <summary>Shows a row that slides to its next part: one part fades out as another comes in.</summary>
    /// <param name="move">Change of the row's index, as in Launch: 1 if the parts slide to the left, −1 if to the right.</param>
    /// <param name="slid">How far the row has slid, from 0 to 1.</param>
    void ShowSliding(int row, int move, float slid)
    {
        // Where these parts are at the end of the slide: one that leaves the row, one that comes in, and the former middle.
        int leaving = -2 * move, coming = move, wasMiddle = -move;
        for (int k = move > 0 ? -2 : -1; k <= (move > 0 ? 1 : 2); k++)
        {
            var at = Maths.Lerp(Place(row, move + k, before: true), Place(row, k), slid);
            float alpha = k == leaving ? 1 - slid : k == coming ? slid : 1;
            float middle = k == 0 ? slid : k == wasMiddle ? 1 - slid : 0;
            Show(row, k, at, alpha, middle, locked: middle);
        }
    }

    /// <summary>Shows one part of the rack.</summary>
    /// <param name="middle">How near the part is to the middle, from 0 to 1: a locked head is dark only there.</param>
    /// <param name="locked">Opacity of a locked head's padlock.</param>
    void Show(int row, int k, Vector2 at, float alpha, float middle, float locked)
    {
        int index = Neighbour(row, k);
        if (index < 0) return;
        var part = NextSlot();
        var face = Face(row, index);
        part.Object.Active = face.Lives();
        if (!face.Lives()) return;
        part.Sprite = face;
        part.Order = ORDER_ABOVE_VEIL + ROW_CHASSIS - row;
        part.Object.LocalPosition = at;
        var tone = Glow(row == Row);
        if (row == Row) tone *= row == ROW_HEAD ? HeadTone(index, middle) : PartTone;
        part.Color = tone.WithAlpha(alpha);
        if (row == ROW_HEAD && locked > 0) MarkLock(World.I.Stage.ToWorld(at + Crown(face)), index, locked);
    }

    SpriteRenderer NextSlot()
    {
        if (rackUsed == rack.Count)
        {
            var part = World.I.Stage.AddSprite("rack", World.UnlitMaterial);
            rack.Add(part);
        }
        return rack[rackUsed++];
    }
}
