namespace Tarnwel;

// While the next world loads, FlightCover hides it behind a photo of the platform. This puts the platform up again just as it is
// on that photo.
public partial class RocketFlight
{
    /// <summary>Resumes the first player's stay in the pod; returns false when that can't be.</summary>
    /// <param name="resetTower">Whether the rocket has stayed on the platform, so that its tower begins a new one.</param>
    public static bool ResumePrep(World w, bool resetTower)
    {
        if (!FlightCover.Active || !Astronaut.Of(seat: 0).Lives() || MakeAtRest(seat: 0) is not { } flight) return false;
        var cover = FlightCover.I;
        cover.Take(out float loaderAt, out var ribbons, out float oldLeft);
        Seat.First.Glass = cover.Seats.Glass0;
        LeaveGround(seat: 0);
        flight.byRocket = resetTower;
        flight.BeginVisit(PlatformVisit.Prep(flight.Object, flight.body, flight.platform, loaderAt));
        Log.Info($"Перелёт: платформа встала на подготовке челнока, экранчик с кадра {loaderAt:0.0}");

        // All that stood on the old platform moves by this to stand in the same place of the new one.
        float dx = flight.platform.Left - oldLeft;
        flight.Ribbons.Load(ribbons);
        flight.Ribbons.Shift += dx;
        if (!w.WarlordLeftPlatform && !float.IsNaN(w.WarlordDeckResume))
        {
            WarlordBelt.RestoreNow(flight.platform, dx + w.WarlordDeckResume);
            w.WarlordDeckResume = float.NaN;
        }
        SeatSecond(w, cover.Seats);

        // The new view has the photo's zoom and height from its first frame.
        flight.visit.bay.Holo.PinView(dt: 0);
        cover.Lift(out float lift, out float liftV);
        if (Of(World.OwnSeat) is { Walking: true } own) own.view.Adopt(lift, liftV, own.visit.Zoom);
        flight.visit.bay.Loader.Silent = true;
        cover.Leave(dx, flight.visit.bay.Loader, flight.Ribbons);
        return true;
    }

    /// <summary>Puts the second player, if there was one, into the first one's pod.</summary>
    static void SeatSecond(World w, FlightCover.Crew crew)
    {
        if (!Seat.Two && crew.Two) w.JoinSecondInPod(crew.Dev0, crew.Dev1, crew.Pad0, crew.Pad1, crew.Glass1);
        else if (Seat.Two && PutSecondUp() && SeatIntoPod())
            Log.Info("Перелёт: второй — в том же челноке");
        if (Seat.Two) SettlePod(seat: 1);
    }

    /// <summary>
    /// Puts the second player onto the platform, at the cryo room's door, unless a save has put him there already. Returns whether
    /// he is there now.
    /// </summary>
    static bool PutSecondUp() => SeatOnPlatform(1, out _) || SeatOnPlatform(0, out float door) && ResumeDeck(seat: 1, door);
}
