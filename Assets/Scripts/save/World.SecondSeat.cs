namespace Tarnwel;

// The second player's things outlast his absence: as the record they were saved in, or as grams and planks at the base.
public sealed partial class World
{
    /// <summary>The second player as the party's file had him; null if there is no such record, as after somebody has joined.</summary>
    public SecondSave secondRecord;

    /// <summary>
    /// Returns the second player's record. A walker that goes home without him is saved as if it had arrived, with its energy.
    /// </summary>
    internal SecondSave CaptureSecond()
    {
        var walker = Seat.Second.Hero;
        if (!walker.Lives() && secondRecord != null) return secondRecord;
        var s = new SecondSave { baseGrams = parkedGrams, basePlanks = parkedPlanks, hero = { kind = parkedKind } };
        if (homing.Lives()) s.baseGrams = homing.Energy + Math.Max(0, parkedGrams);
        if (!walker.Lives()) return s;
        s.seated = true;
        s.hero = walker.Capture();
        s.titan = TitanField.SeatIn(seat: 1);
        s.astro = AstroEscape.Capture(seat: 1);
        s.deckX = PlatformVisit.SeatStays(seat: 1, out float x) ? x : float.NaN;
        return s;
    }

    /// <summary>Memory planks in the lab's bank, with those that the second player's walker is bringing home.</summary>
    int CaptureBank() => PlankBank + (homing.Lives() ? homing.PackPlanks : 0);

    /// <summary>
    /// Keeps the second player's record until somebody joins. Until then the grams and planks that wait for him are only in the
    /// record, so parkedGrams is −1 as if there were none.
    /// </summary>
    public void ResumeSecond(SecondSave s) => (secondRecord, parkedGrams, parkedPlanks) = (s ?? new(), -1, 0);
}
