namespace Tarnwel;

// Brings the second player in: where the saved party had him, along with the first one's flight, or out of the base.
public partial class World
{
    /// <summary>
    /// Pixels behind the first player at which the second begins when there is no base to come from, or the first one drives the
    /// colossus.
    /// </summary>
    const float BEHIND_FIRST = 36;

    /// <summary>Restores devices and colours once the next second player has come in.</summary>
    Action seatsAgain;

    /// <summary>Brings the second player in.</summary>
    /// <param name="inPlace">Whether he appears where the saved party had him, instead of at the base.</param>
    /// <param name="keyHalves">Whether both players share the keyboard.</param>
    public void JoinSecond(Gamepad firstPad = null, Gamepad secondPad = null, bool inPlace = false, bool keyHalves = false,
        bool quiet = false)
    {
        if (Seat.Two || !hero.Lives()) return;
        var saved = TakeRecord(inPlace);
        float deck = saved?.deckX ?? float.NaN;
        if (float.IsNaN(deck)) RespawnDescent();

        var walker = CallBack();
        bool made = walker == null;
        if (made) walker = MakeSecond(fresh: saved == null);
        if (!Astronaut.Second.Lives()) Astronaut.Make(this, 1);
        glideIn = true;
        if (secondPad != null) Seat.JoinWith(walker, firstPad, secondPad);
        else Seat.Join(walker, keyHalves);
        SeatsAgain();
        if (!views[1].Cam.Lives()) OpenSecondView();

        if (saved != null) PutBack(walker, saved);
        else if (made) BringIn(walker);
        ApplyHold();
        Respawn.I?.DivideScreen();
        joinSoundDue = saved == null && !quiet;
        string how = saved == null ? "вошёл второй" : $"второй поднят из общей записи на месте, x={walker.X:0}";
        Log.Info($"Кооп: {how} — {DevicesOf(Seat.First.Input)} | {DevicesOf(Seat.Second.Input)}");
    }

    /// <summary>Brings the second player into the pod of a flight that goes on, with the devices and the colour he had.</summary>
    public void JoinSecondInPod(Seat.Device dev0, Seat.Device dev1, Gamepad pad0, Gamepad pad1, int glass1)
    {
        if (Seat.Two) return;
        seatsAgain = () =>
        {
            (Seat.First.Dev, Seat.Second.Dev) = (dev0, dev1);
            (Seat.First.OwnPad, Seat.Second.OwnPad) = (pad0, pad1);
            Seat.Second.Glass = glass1;
        };
        JoinSecond(quiet: true);
        seatsAgain = null;
    }

    void SeatsAgain()
    {
        if (seatsAgain == null) return;
        seatsAgain();
        seatsAgain = null;
        Seat.Apply();
    }

    /// <summary>
    /// Uses up the saved record. Returns it when the player goes on where it had him; otherwise his things wait at the base.
    /// </summary>
    SecondSave TakeRecord(bool inPlace)
    {
        var saved = secondRecord;
        secondRecord = null;
        if (saved == null) return null;
        bool restore = inPlace && saved.seated;
        if (!restore) SettleSecond(saved.hero);
        var purse = restore ? saved : saved.Parked();
        (parkedGrams, parkedPlanks) = (purse.baseGrams, Math.Max(0, purse.basePlanks));
        return restore ? saved : null;
    }

    /// <summary>Returns the player's own walker if it is still on its way home, else null.</summary>
    Protagonist CallBack()
    {
        if (!homing.Lives()) return null;
        var walker = homing;
        if (!walker.StopHome() && !RocketDock.Reclaim(walker))
        {
            SecondHome(walker, lost: false);
            return null;
        }
        homing = null;
        Log.Info($"Кооп: второй снова в своём шагоходе по дороге домой, x={walker.X:0}, граммов {walker.Energy:0.##}");
        return walker;
    }

    bool FromBase => Hq.Lives() && !secondBeside && !ColossusField.SeatIn(0);

    Protagonist MakeSecond(bool fresh)
    {
        var walker = new SceneObject("Protagonist 2", Stage).Add<Protagonist>();
        walker.Init(FromBase ? Hq.X : hero.X - BEHIND_FIRST * hero.Facing);
        walker.SetBand(Entity.BAND_HERO2);
        if (fresh && parkedGrams >= 0)
        {
            walker.Energy = parkedGrams;
            Log.Info($"Кооп: второй выходит на ждавшем шагоходе, граммов {parkedGrams:0.##}, планок {parkedPlanks}");
            parkedGrams = -1;
        }
        walker.TakePackAs(hero.PackShape);
        if (!fresh) return walker;
        walker.GivePlanks(parkedPlanks);
        parkedPlanks = 0;
        return walker;
    }

    void PutBack(Protagonist walker, SecondSave saved)
    {
        walker.Restore(saved.hero);
        if (saved.titan) TitanField.ResumePilot(1);
        else
        {
            AstroEscape.Resume(this, saved.astro, 1);
            if (!float.IsNaN(saved.deckX)) OnDeck(walker, saved.deckX);
        }
    }

    void BringIn(Protagonist walker)
    {
        if (IntoFlight(walker) || AtCryoDoor() || !FromBase) return;
        walker.LeaveBase(Hq, hero.X >= Hq.X ? 1 : -1);
    }

    static string DevicesOf(GameInput.Controls controls)
    {
        string pad = controls.Pad != null ? $", геймпад {controls.Pad.Name}" : controls.AnyPad ? ", любой геймпад" : "";
        return $"клавиатура {controls.Keys}{pad}";
    }
}
