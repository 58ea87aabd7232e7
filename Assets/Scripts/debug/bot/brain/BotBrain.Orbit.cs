namespace Tarnwel;

// Takes the lift into the rocket, and on the platform walks to the shuttle that flies down again.
public sealed partial class BotBrain
{
    /// <summary>Pixels from a door of the platform within which the bot presses the key.</summary>
    const float AT_DOOR = 10;

    /// <summary>Seconds between two presses: inside a craft, and at a lift or a door.</summary>
    const float CRAFT_GAP = 1.5f, LIFT_GAP = 2;

    /// <summary>Game time of the last press at a lift or a door, or in a craft.</summary>
    float orbitPressAt = NEVER;

    /// <summary>Whether the hero boarded the rocket on this trip.</summary>
    bool tripByRocket;

    void OrbitTick(Protagonist hero, float now)
    {
        if (!RocketReady || W.PlatformVisited && !hero.InCutscene) plan = null;
        else if (hero.InCutscene) Wait("Лифт везёт наверх", Feel);
        else if (RocketDock.HeroUp) BoardRocket(hero);
        else
        {
            Doing = "Встаю на лифт ракеты";
            if (DriveTo(hero, LiftX, within: 5, boost: false)) PressEvery(LIFT_GAP, ref orbitPressAt, now);
        }
    }

    void BoardRocket(Protagonist hero)
    {
        Doing = "Наверху — захожу в ракету";
        bool atHatch = hero.X >= W.RocketBuild.AxisX + RocketGear.NICHE_IN;

        // The launch ring fills only while a button is held.
        (hands.Axis, hands.Beam) = atHatch ? (0, true) : (1, false);
        if (!atHatch || tripByRocket) return;
        tripByRocket = true;
        Record("orbit", "сел в ракету — лечу на платформу", "search");
    }

    void PlatformTick(PlatformVisit visit, float now)
    {
        (hands.Axis, Feel) = (0, Mood.Search);
        if (visit.bay is not { } bay) return;
        float toPod = bay.PodX - visit.x;
        if (visit.InShuttle)
        {
            Doing = "В челноке — вниз, на планету";
            if (bay.AtTop && bay.DoorShut) PressEvery(CRAFT_GAP, ref orbitPressAt, now, BotHands.Tap.Down);

            // The launch ring fills only while a button is held, but not by one that is still held from before a station's flight.
            hands.Beam = bay.Holo.RingUp;
        }
        else if (visit.InRoom)
        {
            // A person who had the wheel may have left him in the lounge, or on its bench.
            float toDoor = visit.RoomDoorX - visit.x;
            Doing = visit.InCryo ? "Проснулся в анабиозе — к двери" : "Выхожу из купола — к двери";
            if (Math.Abs(toDoor) > AT_DOOR && !visit.OnBench) hands.Axis = Maths.Side(toDoor);
            else PressEvery(LIFT_GAP, ref orbitPressAt, now);
        }
        else
        {
            Doing = tripByRocket ? "Воевода на палубе — к челноку, вниз, он за мной" : "К челноку";
            if (Math.Abs(toPod) > AT_DOOR) hands.Axis = Maths.Side(toPod);
            else if (bay.AtTop) PressEvery(LIFT_GAP, ref orbitPressAt, now);
        }
    }
}
