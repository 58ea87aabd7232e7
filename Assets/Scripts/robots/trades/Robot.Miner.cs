namespace Tarnwel;

// Miners dig open what the players have marked and paid for.
public partial class Robot
{
    /// <summary>Pixels from a deposit at which a miner stands: iron ore, an energy rock, a pile of iron.</summary>
    const float ORE_STAND = 33, ROCK_STAND = 22, PILE_STAND = 59;

    /// <summary>Blasts a heap of iron with darts; null until the miner first digs one.</summary>
    MinerSalvo salvo;

    /// <summary>Where in the world the darts leave the miner's head: for their flight, and in the picture.</summary>
    Vector2 SalvoPoint => PlaceOf(neck + (Head ?? RobotParts.WorkerHead).Salvo, facing);
    Vector2 ShownSalvoPoint => HeadPoint(Face.Salvo);

    void Miner(float dt, World w)
    {
        DropStaleDig();
        if (JobOre == null && JobRock == null && JobPile == null && JobCall == null) siteStarted = false;
        float at = JobOre?.X ?? JobRock?.X ?? JobPile?.X ?? JobCall?.X ?? X;
        if (Afraid(w, at))
        {
            Retreat(dt, w);
            return;
        }
        if (CallJob(dt) || PileJob(dt)) return;
        if (JobOre is { State: OreNode.Phase.Raw } ore)
        {
            if (GoAndDrill(ore.X, ORE_STAND, dt) && ore.Dig(dt)) JobOre = null;
            return;
        }
        JobOre = null;
        if (JobRock == null) LoiterWithoutWork(dt, w, closeAtNight: false);
        else if (GoAndDrill(JobRock.X, ROCK_STAND, dt) && JobRock.Dig(dt)) JobRock = null;
    }

    /// <summary>Drives to the miner's side of a deposit. Once there, lets the drill run and returns true.</summary>
    bool GoAndDrill(float at, float gap, float dt)
    {
        if (!MoveTo(DigStand(at, gap), dt)) return false;
        siteStarted = working = true;
        FaceTo(at);
        return true;
    }

    /// <summary>
    /// Returns the place beside a deposit: the first miner stands on the side of the base, the second on the other.
    /// </summary>
    float DigStand(float at, float gap) => at + ((at < 0) == (mineSlot != 0) ? -gap : gap);

    void DropStaleDig()
    {
        if (!WantsDig(JobOre)) JobOre = null;
        if (!WantsDig(JobRock)) JobRock = null;
        if (!WantsDig(JobPile)) JobPile = null;
    }

    /// <summary>Lets the miner dig his heap of iron. Returns false if he has none that can be dug.</summary>
    bool PileJob(float dt)
    {
        if (JobPile is not { } pile) return false;
        bool digs = pile.Diggable;
        if (digs)
        {
            if (!GoAndDrill(pile.X, PILE_STAND, dt)) return true;
            salvoing = true;
            if (!salvo.Lives()) salvo = MinerSalvo.Make(this);
            salvo?.Fire(SalvoPoint, ShownSalvoPoint, pile);
            if (!pile.Dig(dt)) return true;
        }
        JobPile = null;
        return digs;
    }
}
