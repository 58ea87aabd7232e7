using System.Collections;
using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// The handover: the arm gathers the parts in the press, which bakes them into a backpack, and puts that on the hero's back.
public partial class PackWorkshop
{
    /// <summary>Maximum seconds to wait for creatures to leave the dome.</summary>
    const float DOME_WAIT = 8;

    /// <summary>Seconds between two stamps of the press, and seconds for the old backpack to fall.</summary>
    const float STAMP_PAUSE = 0.45f, FALL_PAUSE = 0.7f;

    /// <summary>Stamps with which the press bakes a backpack.</summary>
    const int STAMPS = 2;

    /// <summary>Pixels by which the glass bell is lifted off the core.</summary>
    const int BELL_LIFT = 24;

    /// <summary>The handover, and the core's fading into the backpack, which goes on beside it.</summary>
    readonly Choreography show = new(), coreFade = new();

    static Vector2 Up(float pixels) => new(0, pixels);

    void TickHandover()
    {
        if (hand.HeroLost) BreakOff();
        coreFade.Step();
        show.Step();
    }

    IEnumerator Handover(Protagonist hero)
    {
        State = Phase.Handing;
        ShowAllParts();
        yield return hand.Begin(hero, X + Cfg.workshopPackAt, face: 1, DOME_WAIT);
        var assembly = AssemblyOrigin();
        yield return Assemble(assembly);
        yield return Bake(assembly);
        yield return Fit(hero);
        yield return MoveArm(Park);
        hand.Finish();
        (State, spentT) = (Phase.Spent, 0);
    }

    /// <summary>Lays the rim and the core on the cover, which stays in the press.</summary>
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

    /// <summary>Presses the parts into one backpack, and takes it out.</summary>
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
        yield return Creak(mult: 2);
        yield return Move(Window + Up(34));
        yield return Hatch(open: false);
    }

    /// <summary>Takes the hero's old backpack off him and puts the new one on, which then gets his grams.</summary>
    IEnumerator Fit(Protagonist hero)
    {
        yield return Move(SeatGrip(hero) + Up(16));
        hand.DropOld(next);
        yield return PackHandover.Pause(FALL_PAUSE);
        var seat = SeatGrip(hero);
        if (hero.Picture.Lives()) whole.Order = PackSaddle.OnBack(hero.Picture.Order);
        yield return Move(seat);
        (carried, gripped, whole.Enabled) = (null, false, false);
        hand.Seated();
        yield return Move(seat + Up(20));
        while (hand.Pouring) yield return null;
    }

    /// <summary>Ends a handover that has lost its hero. If he hadn't got the backpack yet, its parts return to their cells.</summary>
    void BreakOff()
    {
        show.Stop();
        coreFade.Stop();
        (carried, gripped, whole.Enabled) = (null, false, false);
        (bellLift, hatchK, creakLeft) = (0, 0, 0);
        (State, spentT) = (hand.Abort() ? Phase.Spent : Phase.Ready, 0);
        foreach (var part in parts) (part.Order, part.Color) = (Band + L_PARTS, Color.White);
    }

    /// <summary>
    /// Shows every part whole. A hero may already stand there in the first frame, before any part has been painted.
    /// </summary>
    void ShowAllParts()
    {
        heat = 0;
        for (int i = 0; i < CELLS; i++) ShowPart(i, partBox[i].H);
    }

    /// <summary>Lower left corner of the whole backpack's picture when its cover lies in the press.</summary>
    Vector2 AssemblyOrigin()
    {
        var cover = partBox[COVER];
        return new(Maths.Round(CoverSlot.X - cover.W / 2f) - cover.X, CoverSlot.Y - cover.Y);
    }

    /// <summary>Place of the claw when the part it holds fits into a backpack whose picture has this corner.</summary>
    Vector2 PlaceFor(int i, Vector2 assembly) => GripOver(partBox[i], assembly);

    /// <summary>Place of the claw when the backpack it holds sits on the hero's back.</summary>
    Vector2 SeatGrip(Protagonist hero) =>
        GripOver(wholeBox, hero.PackCenter - new Vector2(X + wholeTex.Width / 2f, wholeTex.Height / 2f));

    static Vector2 GripOver(RectInt box, Vector2 corner) =>
        corner + new Vector2(box.X + box.W / 2f, box.Y + box.H + WorkshopArm.HANG);

    static Vector2 Top(SpriteRenderer sr, RectInt box) => sr.Object.LocalPosition + new Vector2(box.W / 2f, box.H);
}
