namespace Tarnwel;

// What a beam can go to, except memory planks and the pet lab's tills (see Secrets.Offer). Of equally near things the first wins.
public partial class World
{
    void LookAtThings(ref Nearest found)
    {
        found.LookAll(Annexes);
        found.LookAll(Wrecks);
        found.LookAll(Crawler.All);
        found.LookAll(Walls);
        found.LookAll(Rocks);
        found.LookAll(OreNodes);
        found.LookAll(IronPile.All);
        found.LookAll(Satellites);
        found.LookAll(Cocoons);
        if (Tree.Lives()) found.Look(Tree.Weed);
        found.LookAll(HivePay.All);
        found.LookAll(OutpostReceiver.All);
        if (fauna.Lives()) found.LookAll(fauna.Beasts);
        if (ParadeOpen) found.LookAll(Parade.herd);
        found.LookAll(Turrets);
        found.LookAll(Labs);
        found.LookAll(Orbs);
    }

    /// <summary>Looks at a wrecked titan's pieces, at warlords, and at the masts of other players' wrecked walkers.</summary>
    void LookAtMachines(ref Nearest found, Protagonist walker)
    {
        found.LookAll(TitanWreckPart.All);
        foreach (var lord in Warlord.All)
            if (!StandsOverFallen(lord)) found.Look(lord);
        foreach (var mast in HeroWreckMast.All)
            if (mast.Lives() && mast.Owner != walker) found.Look(mast);
    }

    /// <summary>
    /// Whether a warlord's mast is so close to that of something broken that the beam couldn't choose between them. He always comes
    /// back to his post, so what lies there has to be paid for first.
    /// </summary>
    bool StandsOverFallen(Warlord lord)
    {
        if (!lord.Lives() || !lord.HasAntenna()) return false;
        var mast = MastTop(lord);
        return AnyUnder(mast, Wrecks) || AnyUnder(mast, TitanWreckPart.All) || AnyUnder(mast, HeroWreckMast.All);
    }

    /// <summary>Whether a beam couldn't choose between a mast at this point and that of one of the things.</summary>
    static bool AnyUnder<T>(Vector2 mast, List<T> things) where T : Entity
    {
        foreach (var thing in things)
            if (thing.Lives() && thing.HasAntenna() && MastRoom(mast, MastTop(thing)) <= GameConfig.I.beam.switchMargin) return true;
        return false;
    }

    void LookAtBase(ref Nearest found)
    {
        found.Look(Station);
        if (Reactor.Lives())
        {
            found.Look(Reactor.In);
            found.Look(Reactor.Out);
        }
        if (Caravan.Lives()) found.LookAll(Caravan.Camels);
        if (glassworks.Lives())
            foreach (var mirror in glassworks.Mirrors) found.Look(mirror);
        if (!Plinth.Lives()) return;
        found.Look(Plinth.Taker);
        found.Look(Plinth.Giver);
    }
}
