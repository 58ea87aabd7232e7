using System.Collections;

namespace Tarnwel.NetSoak;

/// <summary>
/// A restless player at one machine's keyboard. It only presses keys, so all that it does has to cross the network.
/// </summary>
sealed class Pilot(int seat, Scenario scenario)
{
    /// <summary>Pixels from the map's middle to which it roams, and from its goal at which it has arrived.</summary>
    const int ROAM = 2200, NEAR = 24;

    /// <summary>Ticks in a second.</summary>
    const int SECOND = 60;

    static readonly Key[] PLAYING = [Key.A, Key.D, Key.W, Key.S, Key.Space, Key.LeftShift];
    static readonly Key[] SHOPPING = [Key.A, Key.D, Key.A, Key.D, Key.W, Key.S];

    readonly Keyboard keyboard = Devices.AddVirtualKeyboard("Pilot");
    readonly Random whim = new(2 * scenario.Seed + seat);

    /// <summary>What it is doing now: the keys to be held, tick by tick.</summary>
    IEnumerator errand;

    /// <summary>Errands that it has chosen itself. With each, one more place comes into reach of its beam errands.</summary>
    int errands;

    /// <summary>
    /// Whether it has bought a robot, and whether it has been where a launch key has sent it, such as the hangar or a portal.
    /// </summary>
    bool hasBought, hasVisited;

    Protagonist Hero => Seat.All[seat].Hero;

    /// <summary>Where its walker is, or its astronaut while he is on foot.</summary>
    float X => OnFoot ? Astronaut.Of(seat).X : Hero.X;
    static World World => World.I;
    bool OnFoot => Astronaut.Of(seat).Alive() is { IsActive: true } && ParkedWalker.Of(seat).Lives();
    bool InShop => World.ScreenSeat == seat;

    /// <summary>Holds the keys of the next tick.</summary>
    public void Play()
    {
        if (!Hero.Lives()) errand = null;
        else
            while (errand?.MoveNext() != true) errand = Next().GetEnumerator();
        keyboard.SetState(errand?.Current as Key[] ?? []);
    }

    /// <summary>
    /// Chooses an errand. The first is to beam, the next to buy until it has a robot, so that a short match sees both.
    /// </summary>
    IEnumerable<Key[]> Next()
    {
        if (ReleaseMenu.IsOpen || InShop) return Hold(SECOND / 2).Concat(Tap(Key.Escape)).Concat(Hold(SECOND / 4));
        if (scenario.BiomeCount > 0 && PlatformVisit.Of(seat) is { } visit) return Travel(visit);
        // Travellers wait while they fly, and on the ground if they don't play there.
        if (scenario.BiomeCount > 0 && (scenario.Stay == 0 || ShuttleDrop.Active || RocketFlight.Active)) return Hold(SECOND / 2);
        if (SecretHangar.SeatIn(World, seat) || OnFoot && ParkedWalker.Of(seat).InHangar) return FetchWalker(World.Hq.Hangar);
        if (OnFoot) return Board();
        if (TitanField.SeatIn(seat) && World.BossDen is { Alive: true } den)
            return Hold(SECOND, den.MouthX < TitanField.I.X ? Key.A : Key.D);
        if (!hasVisited && LaunchKeys.OfWorld.Contains("--hangar"))
            return Visit(World.Hq.Hangar.Guests, World.Hq.Hangar.SlotX(WalkerKind.Legs), Key.W);
        if (!hasVisited && seat == 0 && LaunchKeys.OfWorld.Contains("--secret") && Scenes.First<SecretCabin>() is { } cabin)
            return Visit(cabin.Guests, cabin.Chest.X + 2 * NEAR, Key.Space);
        if (!hasVisited && LaunchKeys.OfWorld.Contains("--outpost") && Outpost.All is [var post, ..]) return Cross(post);
        if (LaunchKeys.OfWorld.Contains("--pettrap"))
            return Scenes.First<DuneTrap>() is { Free: false } trap ? RunPast(trap.X) : Go(World.petLab.X).Concat(Hold(SECOND));
        if (!hasVisited && seat == 0 && LaunchKeys.OfWorld.Contains("--lab")) return BuyPet(World.petLab.Inside);
        return (errands++ == 0 ? 2 : hasBought ? whim.Next(8) : 0) switch
        {
            0 or 1 => Buy(),
            2 or 3 => Beam(),
            4 or 5 => Go(whim.Next(-ROAM, ROAM)).Concat(Hold(whim.Next(2 * SECOND))),
            6 => Fidget(),
            _ => Tap(Key.Escape),
        };
    }

    static IEnumerable<Key[]> Hold(int ticks, params Key[] keys) => Enumerable.Repeat(keys, ticks);
    static IEnumerable<Key[]> Tap(Key key) => Hold(2, key).Concat(Hold(10));

    /// <summary>Steers its walker to a place, for 20 seconds at most; now and then it runs.</summary>
    IEnumerable<Key[]> Go(float x)
    {
        bool hurry = whim.Next(3) == 0;
        for (int i = 0; i < 20 * SECOND && Math.Abs(x - Hero.X) > NEAR && !InShop && !OnFoot; i++)
        {
            var way = x < Hero.X ? Key.A : Key.D;
            yield return hurry && Math.Abs(x - Hero.X) > 8 * NEAR ? [way, Key.LeftShift] : [way];
        }
    }

    /// <summary>The next step towards its parked walker, and a press of the key that boards it.</summary>
    IEnumerable<Key[]> Board()
    {
        var way = ParkedWalker.Of(seat).X < Astronaut.Of(seat).X ? Key.A : Key.D;
        return Hold(SECOND / 6, way).Concat(Hold(2, Key.W));
    }

    /// <summary>The next step on its way through the hangar's gate, into its own walker, and out again.</summary>
    IEnumerable<Key[]> FetchWalker(SecretHangar hangar)
    {
        bool boards = SecretHangar.SeatIn(World, seat) && OnFoot;
        float to = boards ? hangar.SlotX(Hero.Kind) : hangar.Guests.DoorX;
        if (Math.Abs(to - X) > NEAR) return Hold(SECOND / 6, to < X ? Key.A : Key.D);
        return (boards ? [] : Creep(to)).Concat(Tap(Key.W)).Concat(Hold(5 * SECOND));
    }

    /// <summary>Goes into a secret room, presses a key at a place in it, and waits for what comes of that.</summary>
    IEnumerable<Key[]> Visit(SecretGuests room, float x, Key key)
    {
        hasVisited = true;
        return Hold(4 * SECOND).Concat(Creep(room.DoorX)).Concat(Tap(Key.W)).Concat(Creep(x)).Concat(Hold(5 * SECOND))
            .Concat(Tap(key)).Concat(Hold(15 * SECOND));
    }

    /// <summary>
    /// The next step from the rocket to the next biome. The guest turns the globe to it, and the host holds a key to confirm.
    /// </summary>
    IEnumerable<Key[]> Travel(PlatformVisit visit)
    {
        // Biomes are numbered from 1, so this is the one after the present.
        var (bay, goal) = (visit.Bay, Biomes.All[World.Biome % scenario.BiomeCount]);
        return visit.Now switch
        {
            PlatformVisit.State.Gangway => Hold(SECOND, Key.A).Concat(Tap(Key.S)),
            PlatformVisit.State.Free when bay.Near(visit.X) => Tap(Key.Space),
            PlatformVisit.State.Free => Hold(2, bay.PodX < visit.X ? Key.A : Key.D),
            // A key meant for the ladder may have taken it through a dome's door, at which it still stands.
            PlatformVisit.State.Dome => Tap(Key.W),
            _ when seat == 1 && bay.Holo.Ready && bay.Holo.Selected != goal => Tap(Key.D).Concat(Hold(SECOND / 2)),
            PlatformVisit.State.Pod when seat == 0 => Tap(Key.S),
            PlatformVisit.State.PodDown when bay.Holo.Selected == goal => Hold(SECOND / 4, Key.S),
            _ => Hold(2),
        };
    }

    /// <summary>The host pays, steers away underground and comes up; then the guest does, but lets the time run out.</summary>
    IEnumerable<Key[]> Cross(Outpost post)
    {
        hasVisited = true;
        // The guest's way may take longer than one Go lasts.
        var turn = seat == 0 ? [] : Hold(10 * SECOND).Concat(Go(post.Receiver.X)).Concat(Go(post.Receiver.X))
            .Concat(Hold(30 * SECOND).TakeWhile(_ => post.Now != Outpost.State.Sleep));
        var pay = Go(post.Receiver.X).Concat(Hold(20 * SECOND, Key.Space).TakeWhile(_ => post.Now == Outpost.State.Sleep));
        var enter = Creep(post.X).Concat(Hold(10 * SECOND).TakeWhile(_ => post.Now != Outpost.State.Open)).Concat(Tap(Key.S));
        return turn.Concat(pay).Concat(enter).Concat(Hold(4 * SECOND, Key.A))
            .Concat(seat == 0 ? Tap(Key.W) : Hold(12 * SECOND)).Concat(Hold(10 * SECOND, Key.D));
    }

    /// <summary>Pays for the first pet, takes a plank back, and banks it.</summary>
    IEnumerable<Key[]> BuyPet(SecretLab lab)
    {
        hasVisited = true;
        return Go(lab.X - 4 * NEAR).Concat(Creep(lab.X)).Concat(Tap(Key.W)).Concat(Till(lab.PedX(0) + LabInsideData.PayX))
            .Concat(Tap(Key.Space)).Concat(Till(lab.PedX(0) + LabInsideData.RefundX))
            .Concat(Till(lab.BankX + LabInsideData.BankInX));

        // Goes to the till at x and presses once, which moves one plank.
        IEnumerable<Key[]> Till(float x) =>
            Go(x).Concat(Creep(x)).Concat(Hold(SECOND)).Concat(Tap(Key.Space)).Concat(Hold(3 * SECOND));
    }

    IEnumerable<Key[]> RunPast(float x)
    {
        int way = x < Hero.X ? -1 : 1;
        for (int i = 0; i < 10 * SECOND && (Hero.X - x) * way < 8 * NEAR; i++)
            yield return [way < 0 ? Key.A : Key.D, Key.LeftShift];
        foreach (var keys in Hold(2 * SECOND)) yield return keys;
    }

    /// <summary>Goes to a place in short steps, so that it doesn't roll past.</summary>
    IEnumerable<Key[]> Creep(float x)
    {
        for (int i = 0; i < 20 && Math.Abs(x - X) > NEAR / 2; i++)
            foreach (var keys in Hold(SECOND / 10, x < X ? Key.A : Key.D).Concat(Hold(SECOND / 2))) yield return keys;
    }

    /// <summary>Goes to one of the nearest things that take energy, and beams at it for some seconds.</summary>
    IEnumerable<Key[]> Beam()
    {
        var takers = Scenes.All<Entity>().Where(e => e.CanAccept() && Math.Abs(e.X) < ROAM)
            .OrderBy(e => Math.Abs(e.X - Hero.X)).ToList();
        float x = takers.Count == 0 ? World.Station.X : takers[whim.Next(Math.Min(takers.Count, errands))].X;
        return Go(x).Concat(Hold(whim.Next(2 * SECOND, 5 * SECOND), Key.Space));
    }

    IEnumerable<Key[]> Buy()
    {
        var factory = World.Factory;
        if (!factory.Ready)
            foreach (var keys in Go(factory.Annex.X).Concat(Hold(8 * SECOND, Key.Space).TakeWhile(_ => !factory.Ready)))
                yield return keys;
        foreach (var keys in Go(factory.X).Concat(Tap(Key.W)).Concat(Hold(SECOND / 2))) yield return keys;
        for (int steps = hasBought ? whim.Next(6) : 0; steps > 0 && InShop; steps--)
            foreach (var keys in Tap(SHOPPING[whim.Next(SHOPPING.Length)])) yield return keys;
        if (hasBought && whim.Next(4) == 0) yield break;
        hasBought |= InShop;
        foreach (var keys in Tap(Key.Space)) yield return keys;
    }

    /// <summary>Holds random keys, and chooses them anew every half second or sooner.</summary>
    IEnumerable<Key[]> Fidget()
    {
        for (int i = 0; i < 12; i++)
            foreach (var keys in Hold(whim.Next(1, SECOND / 2), [.. PLAYING.Where(_ => whim.Next(4) == 0)])) yield return keys;
    }
}
