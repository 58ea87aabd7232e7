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
        found.LookAll(Warlord.All);
        foreach (var mast in HeroWreckMast.All)
            if (mast.Lives() && mast.Owner != walker) found.Look(mast);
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
