namespace Tarnwel;

/// <summary>
/// Lets the second player leave. His walker goes home by itself and waits there, with its energy, until he comes again.
/// </summary>
sealed class SecondDeparture(World w)
{
    /// <param name="cutOff">
    /// True if he played on another machine and the line broke. Nobody wanted that, so it doesn't cost his partner the party.
    /// </param>
    public void LeaveSecond(bool cutOff)
    {
        var walker = Seat.Second.Hero;
        if (!walker.Lives()) return;
        w.parkedKind = walker.Kind.Id;
        w.BankPlanks(World.TakePlanksOf(walker) + w.parkedPlanks, "второй вышел из партии");
        w.parkedPlanks = 0;
        HelpFirst(walker, cutOff);
        EndIfFirstLies(cutOff);
        // The player may stand in the hangar on foot while his walker is out in the street, and the other way round.
        bool inHangar = ParkedWalker.Of(1)?.InHangar ?? SecretHangar.SeatIn(w, seat: 1);
        EndSecondScenes();
        LeaveAstronaut(seat: 1, walker);

        var way = inHangar ? Way.InHangar : StartHome(walker);
        var visit = RocketFlight.I?.SecondVisit.Alive();
        visit?.Object.Discard();
        Seat.Leave();
        // A biome that stood still for the second player alone goes on. If the first one is lost too, nobody is on the ground.
        if (!w.IsLost(seat: 0)) w.RespawnDescent();
        else if (w.SeatOffGround(0)) w.HoldForRespawn(on: true);
        if (visit != null || way == Way.InRocket) ParkFromRocket(walker);
        else SendHome(walker, way);
    }

    /// <summary>
    /// Gives a first player who was killed on foot the return that he would have got with his partner. If the line to that one
    /// broke, the first player's wreck is repaired, too.
    /// </summary>
    void HelpFirst(Protagonist partner, bool cutOff)
    {
        if (cutOff) w.hero.Alive()?.RepairAtParting(partner);
        if (AstroEscape.HeroDead) w.HeroLost(w.hero, onFoot: true);
    }

    /// <summary>
    /// Ends the party if the first player lies on the ground, even if his repair is paid. Where the line broke, it goes on.
    /// </summary>
    void EndIfFirstLies(bool cutOff)
    {
        if (!w.hero.Lives() || !w.hero.lying || w.GameOver || cutOff && w.hero.Repairing) return;
        Log.Info("Кооп: второй вышел, пока первый лежит — конец партии");
        GameStats.Mark("death_last");
        w.CoreStolen();
    }

    void EndSecondScenes()
    {
        if (w.ScreenSeat == 1) w.shop.Cancel();
        // The trip's end sets the walker free. A frame later that would stop it on its way home.
        OutpostTrip.Of(seat: 1)?.Object.DiscardNow();
        w.KeepSecondView();
        if (TitanField.I.Lives()) TitanField.I.SeatLeft(1);
        if (ColossusField.I.Lives()) ColossusField.I.SeatLeft(1);
        RocketFlight.Of(seat: 1)?.EndScene();
        RocketFlight.I?.SecondLeft();
        ShuttleDrop.Of(seat: 1)?.Object.Discard();
        ShuttleDrop.I?.SecondLeft();
        Respawn.Of(seat: 1)?.Object.Discard();
        Respawn.Landed(seat: 1);
        w.apartHold[1] = false;
        // His half of the screen folds away, and does so in black if either player is in space. If he was there, his view has
        // lost its sky and the platform. If his partner is there, the ground may stand still now, and his view show only sky.
        w.SecondVeil(w.SecondAloft || World.FirstAloft ? 1 : 0);
    }

    /// <summary>Removes a player's pilot. A walker that he had left stands ready again.</summary>
    static void LeaveAstronaut(int seat, Protagonist walker)
    {
        AstroEscape.Of(seat)?.Object.Discard();
        ParkedWalker.Hide(seat);
        if (Astronaut.Of(seat) is not { } pilot || !pilot.Lives()) return;
        bool wasOut = pilot.IsActive;
        pilot.Gone();
        if (wasOut && walker.Vacant) walker.Board(walker.X, walker.Facing);
    }

    /// <summary>How the walker gets home.</summary>
    enum Way
    {
        /// <summary>It walks, without its pilot.</summary>
        Walking,

        /// <summary>It rides the lift of the rocket's tower down, and walks on from there.</summary>
        FromTower,

        /// <summary>It is put home at once: out of the rocket, or from the tower if it can't ride down.</summary>
        InRocket,

        /// <summary>It is home already.</summary>
        InHangar,
    }

    /// <summary>Finds the way on which the walker gets home. One on the rocket's tower is sent off at once.</summary>
    static Way StartHome(Protagonist walker)
    {
        if (RocketDock.SeatAboard(1)) return Way.InRocket;
        if (walker.IsWhole && RocketDock.SendHome(walker, World.I.Hq)) return Way.FromTower;
        return RocketDock.SeatUp(1) ? Way.InRocket : Way.Walking;
    }

    void SendHome(Protagonist walker, Way way)
    {
        if (way == Way.FromTower)
        {
            w.homing = walker;
            Log.Info($"Кооп: второй вышел на вышке — его шагоход съезжает и идёт к главной базе, граммов {walker.Energy:0.##}");
            return;
        }
        if (walker.lying) walker.DieLying();
        if (way == Way.InHangar || !w.Hq.Lives() || !walker.IsWhole || walker.InCutscene)
        {
            // A scene that moves the walker would go on moving it, so it is home at once instead of walking there.
            if (walker.IsWhole) w.Park(walker);
            Remove(walker);
            Log.Info($"Кооп: второй вышел, ждёт граммов {Math.Max(0, w.parkedGrams):0.##}");
            return;
        }
        w.homing = walker;
        walker.GoHome(w.Hq);
        Log.Info($"Кооп: второй вышел — его шагоход идёт к главной базе, граммов {walker.Energy:0.##}");
    }

    void ParkFromRocket(Protagonist walker)
    {
        w.Park(walker);
        Remove(walker);
        Log.Info($"Кооп: второй вышел из ракеты — дальше на одного, его шагоход ждёт в базе, граммов {w.parkedGrams:0.##}");
    }

    /// <summary>
    /// Removes a walker at once. Otherwise it could still take planks and energy in the rest of the frame, which would be lost.
    /// </summary>
    public static void Remove(Protagonist walker) => walker.Object.DiscardNow();
}
