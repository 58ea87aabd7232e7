namespace Tarnwel;

// How a second player comes in while the first one flies or is in orbit.
public partial class World
{
    /// <summary>Puts the second player into the first one's flight; returns false if there is none.</summary>
    internal bool IntoFlight(Protagonist walker)
    {
        if (ShuttleDrop.I is { CanTakeSecond: true } drop)
        {
            Embark(walker, drop);
            drop.TakeSecond();
            Log.Info("Кооп: второй входит в падающий челнок — прилетят вдвоём");
            return true;
        }
        if (RocketFlight.I is { CanCarrySecond: true } pod)
        {
            Embark(walker, pod);
            pod.CarrySecond();
            Log.Info("Кооп: второй входит в челнок, выпавший из шахты — прилетят вдвоём");
            return true;
        }
        bool aloft = RocketFlight.Flying || RocketLanding.Active;
        if (!RocketDock.I.Lives()) return false;
        bool leaves = RocketDock.Committed || RocketDock.HeroAboard && (RocketFlight.OnPad || aloft);
        if (!leaves) return false;
        RocketDock.I.TakeAboard(seat: 1);
        RocketFlight.I?.TakeSecond();
        Log.Info($"Кооп: второй входит в ракету на {(aloft ? "лету" : "пуске")} — прилетят вдвоём");
        return true;
    }

    /// <summary>
    /// Puts the second player's pilot, and his view, into the first one's falling pod. His walker waits below with its energy.
    /// </summary>
    void Embark(Protagonist walker, ICamTarget pod)
    {
        float energy = walker.Energy;
        walker.Reborn();
        walker.Energy = energy;
        Astronaut.Second?.Enter();
        Respawn.Away(seat: 1);
        SetViewTarget(seat: 1, pod);
        SnapSecondView(pod.CamX);
    }

    /// <summary>
    /// Puts the second player onto the orbital platform if the first one is there: at the door of the room with the capsules, or
    /// right into the first one's pod if that has left the deck. Returns false if the first player isn't on the platform.
    /// </summary>
    internal static bool AtCryoDoor()
    {
        if (!RocketFlight.SeatOnPlatform(0, out float door) || !RocketFlight.ResumeDeck(seat: 1, door)) return false;
        Log.Info(RocketFlight.SeatIntoPod()
            ? "Кооп: первый в челноке в шахте — второй входит прямо в челнок"
            : "Кооп: первый на платформе — второй встаёт у комнаты анабиоза");
        return true;
    }

    /// <summary>Puts the second player back to his place on the orbital platform; returns false if that can't be.</summary>
    internal static bool OnDeck(Protagonist walker, float x)
    {
        if (!RocketFlight.ResumeDeck(seat: 1, x)) return false;
        Log.Info($"Кооп: второй встаёт на платформе, где его застала запись, x={x:0}, " +
            $"граммов шагохода в базе {walker.Energy:0.##}");
        return true;
    }
}
