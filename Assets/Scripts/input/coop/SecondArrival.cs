namespace Tarnwel;

/// <summary>
/// Brings the second player in: where the saved party had him, along with the first one's flight, or out of the base.
/// </summary>
sealed class SecondArrival(World w)
{
    /// <summary>Pixels behind the first player at which the second begins if he doesn't come out of the base.</summary>
    public const float BEHIND_FIRST = 36;

    /// <summary>Restores devices and colours once the next second player has come in.</summary>
    Action seatsAgain;

    /// <summary>
    /// True for a second player who came in while the world was built, when his partner's saved stay in orbit hadn't gone on yet.
    /// He joins his partner there as soon as it does.
    /// </summary>
    bool waitsForFlight;

    /// <param name="firstPad">The first player's own pad; only used along with secondPad.</param>
    /// <param name="secondPad">The second player's own pad; null to share out the devices by themselves.</param>
    /// <param name="inPlace">Whether he appears where the saved party had him, instead of at the base.</param>
    /// <param name="keyHalves">Whether both players share the keyboard even if there is a pad.</param>
    /// <param name="quiet">Whether no sound tells of it.</param>
    public void JoinSecond(Gamepad firstPad = null, Gamepad secondPad = null, bool inPlace = false, bool keyHalves = false,
        bool quiet = false)
    {
        // Nobody walks on the raid range.
        if (Seat.Two || !w.hero.Lives() || w.GameOver || RaidRange.On) return;
        var saved = TakeRecord(inPlace);
        // Time on the ground stands still while the only player is lost and waits in orbit. RespawnDescent lets it go on, unless
        // the second one waits up there, too.
        bool inOrbit = saved != null && !float.IsNaN(saved.deckX);
        if (!inOrbit) w.RespawnDescent();

        var walker = RecallWalker();
        bool made = walker == null;
        if (made) walker = MakeSecond(fresh: saved == null);
        if (!Astronaut.Second.Lives()) Astronaut.Make(w, seat: 1);
        // Only asks for it: the second player's view, opened below, comes in gradually.
        w.GlideSecondIn();
        if (secondPad != null) Seat.JoinWith(walker, firstPad, secondPad);
        else Seat.Join(walker, keyHalves);
        SeatsAgain();
        if (w.views[1].gone) w.ReopenSecondView();
        else if (!w.views[1].Cam.Lives()) w.OpenSecondView();

        if (saved != null) PutBack(walker, saved);
        else BringIn(walker, fromBase: made && FromBase);
        // If neither he nor the first player, who is lost, is on the ground, time there goes on standing still.
        if (w.IsLost(seat: 0) && w.SeatOffGround(0) && w.SeatOffGround(1)) w.HoldForRespawn(on: true);
        w.ApplyHold();
        Respawn.I?.DivideScreen();
        w.Hotkeys.joinSoundDue = saved == null && !quiet;
        string how = saved == null ? "вошёл второй" : $"второй поднят из общей записи на месте, x={walker.X:0}";
        Log.Info($"Кооп: {how} — {DevicesOf(Seat.First.Input)} | {DevicesOf(Seat.Second.Input)}");
    }

    /// <summary>
    /// Brings the second player back in without a sound, with the devices and the colour he had. Despite the name, this isn't
    /// only done for the pod of a flight that goes on: when a test stand opens or closes, he comes back beside the first player.
    /// </summary>
    /// <param name="glass1">The second player's colour, an index in <see cref="Seat.GLASS"/>.</param>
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

    /// <summary>Gives both players their devices back, and the second one his colour, if JoinSecondInPod brings him in.</summary>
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
        var saved = w.secondRecord;
        w.secondRecord = null;
        if (saved == null) return null;
        bool restore = inPlace && saved.seated;
        // He begins somewhere else than he was saved, so the secret room where he was mustn't take him back.
        if (!restore) SecretGuests.Forget(seat: 1);
        var purse = restore ? saved : saved.Parked();
        (w.parkedGrams, w.parkedPlanks, w.parkedKind) = (purse.baseGrams, Math.Max(0, purse.basePlanks), purse.hero.kind);
        return restore ? saved : null;
    }

    /// <summary>
    /// Stops the second player's own walker on its way home and returns it; null if there is none. One that is already going
    /// through the gate can't be stopped: it counts as arrived.
    /// </summary>
    Protagonist RecallWalker()
    {
        if (!w.homing.Lives()) return null;
        var walker = w.homing;
        if (!walker.StopHome() && !RocketDock.Reclaim(walker))
        {
            w.SecondHome(walker, lost: false);
            return null;
        }
        w.homing = null;
        // While it walked there without him, the first player may have got a better backpack for both.
        walker.TakePackAs(w.hero.PackShape);
        Log.Info($"Кооп: второй снова в своём шагоходе по дороге домой, x={walker.X:0}, граммов {walker.Energy:0.##}");
        return walker;
    }

    bool FromBase => w.NoStandOpen && w.Hq.Lives() && !w.secondBeside && !ColossusField.Keeps(seat: 1);

    /// <param name="fresh">
    /// Whether the walker begins with the grams and planks that wait for the player at the base, and not with those of a record.
    /// </param>
    Protagonist MakeSecond(bool fresh)
    {
        var walker = new SceneObject("Protagonist 2", w.Stage).Add<Protagonist>();
        walker.Init(FromBase ? w.Hq.X : w.hero.X - BEHIND_FIRST * w.hero.Facing);
        walker.SetBand(Entity.BAND_HERO2);
        walker.TakeKind(w.parkedKind);
        if (fresh && w.parkedGrams >= 0)
        {
            walker.Energy = w.parkedGrams;
            Log.Info($"Кооп: второй выходит на ждавшем шагоходе, граммов {w.parkedGrams:0.##}, планок {w.parkedPlanks}");
            w.parkedGrams = -1;
        }
        walker.TakePackAs(w.hero.PackShape);
        if (!fresh) return walker;
        walker.GivePlanks(w.parkedPlanks);
        w.parkedPlanks = 0;
        return walker;
    }

    void PutBack(Protagonist walker, SecondSave saved)
    {
        walker.Restore(saved.hero);
        // Two who were saved in the rocket, or on their way down to the base's gate, would both stand on one spot.
        if (walker.IsWhole && (walker.X == w.hero.X || w.Hq.Lives() && walker.X == w.Hq.X))
            walker.X = w.BesidePartner(walker.X, seat: 1, way: Maths.Side(w.HomeX - walker.X));
        // While he was away, the first player may have got a better backpack for both.
        walker.TakePackAs(w.hero.PackShape);
        if (saved.titan) TitanField.ResumePilot(seat: 1);
        else
        {
            AstroEscape.Resume(w, saved.astro, seat: 1);
            if (!float.IsNaN(saved.deckX)) World.OnDeck(walker, saved.deckX);
        }
    }

    /// <summary>
    /// Brings the player to the first one if that one is aboard the rocket or a shuttle, or in orbit. Otherwise lets a new walker
    /// out of the base.
    /// </summary>
    void BringIn(Protagonist walker, bool fromBase)
    {
        waitsForFlight = w.aloftResume > 0;
        if (waitsForFlight) return;
        // Both put him where the first player is, and return false if that one is neither in a flight nor on the platform.
        if (w.IntoFlight(walker) || World.AtCryoDoor()) return;
        // A party begins between two mounds, which hold pilots on foot only until somebody sits in a walker.
        w.IntroWall = false;
        if (!fromBase) return;
        int way = w.hero.X >= w.Hq.X ? 1 : -1;
        walker.X = w.BesidePartner(w.Hq.X, seat: 1, way);
        walker.LeaveBase(w.Hq, way);
    }

    /// <summary>Called when the first player's stay in orbit goes on, which the world's beginning had interrupted.</summary>
    public void FollowIntoOrbit()
    {
        if (waitsForFlight && Seat.Two) BringIn(Seat.Second.Hero, FromBase);
    }

    static string DevicesOf(GameInput.Controls controls)
    {
        string pad = controls.Pad != null ? $", геймпад {controls.Pad.Name}" : controls.AnyPad ? ", любой геймпад" : "";
        return $"клавиатура {controls.Keys}{pad}";
    }
}
