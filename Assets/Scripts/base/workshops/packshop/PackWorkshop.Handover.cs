using System.Collections;
using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// The handover: the arm gathers the parts in the press, which bakes them, and sets the backpack on the hero's back.
public partial class PackWorkshop
{
    /// <summary>Seconds of waiting: for creatures to leave the dome, between stamps, and for the old pack to fall.</summary>
    const float DOME_WAIT = 8, STAMP_PAUSE = 0.45f, FALL_PAUSE = 0.7f;
    const int STAMPS = 2, BELL_LIFT = 24;

    /// <summary>The handover, and the core that dissolves meanwhile.</summary>
    readonly Choreography show = new(), aside = new();

    static Vector2 Up(float pixels) => new(0, pixels);

    void TickHandover()
    {
        if (hand.Lost) BreakOff();
        aside.Step();
        show.Step();
    }

    IEnumerator Handover(Protagonist hero)
    {
        State = Phase.Handing;
        ShowAllParts();
        yield return hand.Begin(hero, X + Cfg.workshopPackAt, 1, DOME_WAIT);
        var assembly = AssemblyOrigin();
        yield return Assemble(assembly);
        yield return Bake(assembly);
        yield return Fit(hero);
        yield return MoveArm(Park);
        hand.Finish();
        (State, spentT) = (Phase.Spent, 0);
    }

    /// <summary>Lays the rim and the core on the cover, which stays where it was printed.</summary>
    IEnumerator Assemble(Vector2 assembly)
    {
        yield return Take(RIM);
        yield return Hatch(open: true);
        yield return Place(RIM, assembly);
        yield return Move(Window + Up(30));
        yield return Bell(BELL_LIFT);
        yield return Take(CORE);
        yield return Move(armAt + Up(20));
        yield return Bell(0);
        yield return Place(CORE, assembly);
        yield return Move(Window + Up(34));
    }

    IEnumerator Bake(Vector2 assembly)
    {
        yield return Hatch(open: false);
        for (int k = 0; k < STAMPS; k++)
        {
            yield return Stamp();
            yield return PackHandover.Pause(STAMP_PAUSE);
        }
        foreach (var part in parts) part.Enabled = false;
        (whole.Enabled, whole.Order) = (true, Band + L_PARTS);
        whole.Object.LocalPosition = assembly + new Vector2(wholeBox.X, wholeBox.Y);
        yield return Hatch(open: true);
        yield return MoveArm(Top(whole, wholeBox) + Up(WorkshopArm.HANG));
        Grip(whole);
        yield return Creak(2);
        yield return Move(Window + Up(34));
        yield return Hatch(open: false);
    }

    IEnumerator Fit(Protagonist hero)
    {
        yield return Move(SeatGrip(hero) + Up(16));
        hand.DropOld(next);
        yield return PackHandover.Pause(FALL_PAUSE);
        var seat = SeatGrip(hero);
        if (hero.Picture.Lives()) whole.Order = hero.Picture.Order + 3;
        yield return Move(seat);
        (carried, gripped, whole.Enabled) = (null, false, false);
        hand.Seated();
        yield return Move(seat + Up(20));
        while (hand.Pouring) yield return null;
    }

    /// <summary>
    /// Ends the handover when the hero is gone. Unless he took the backpack along, its parts return to their cells.
    /// </summary>
    void BreakOff()
    {
        show.Stop();
        aside.Stop();
        (carried, gripped, whole.Enabled) = (null, false, false);
        (bellLift, hatchK, creakLeft) = (0, 0, 0);
        (State, spentT) = (hand.Abort() ? Phase.Spent : Phase.Ready, 0);
        foreach (var part in parts) (part.Order, part.Color) = (Band + L_PARTS, Color.White);
    }

    /// <summary>Shows every part whole: a hero may stand there in the first frame, before any part has been painted.</summary>
    void ShowAllParts()
    {
        heat = 0;
        for (int i = 0; i < CELLS; i++) ShowPart(i, partBox[i].H);
    }

    /// <summary>The lower left corner of the backpack's canvas, with its cover lying in the press.</summary>
    Vector2 AssemblyOrigin()
    {
        var cover = partBox[COVER];
        return new(Maths.Round(CoverSlot.X - cover.W / 2f) - cover.X, CoverSlot.Y - cover.Y);
    }

    /// <summary>Where the claw is when a part hangs in its place on a canvas with this corner.</summary>
    Vector2 PlaceFor(int i, Vector2 assembly) => GripOver(partBox[i], assembly);

    /// <summary>Where the claw is when the backpack hangs in its place on the hero.</summary>
    Vector2 SeatGrip(Protagonist hero) =>
        GripOver(wholeBox, hero.PackCenter - new Vector2(X + wholeTex.Width / 2f, wholeTex.Height / 2f));

    static Vector2 GripOver(RectInt box, Vector2 corner) =>
        corner + new Vector2(box.X + box.W / 2f, box.Y + box.H + WorkshopArm.HANG);

    static Vector2 Top(SpriteRenderer sr, RectInt box) => sr.Object.LocalPosition + new Vector2(box.W / 2f, box.H);
}
