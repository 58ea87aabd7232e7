namespace Tarnwel;

// What a robot does, in words: for the inspector and the log.
public partial class Robot
{
    /// <summary>Pixels from its shelter within which a robot counts as having arrived.</summary>
    const float SHELTERED_NEAR = 6;

    /// <summary>
    /// "Scared". Words here that tell what happens to a robot are feminine: they agree with "машина", not with "робот".
    /// </summary>
    const string SCARED_WORD = "испугана";

    public bool InspectFlees => scared;

    /// <summary>Pixels per second that the robot can do on this ground, also while it stands.</summary>
    public float InspectPace => speed;

    /// <summary>Whether the robot has begun the work at its site.</summary>
    public bool InspectAtWork => siteStarted || working;

    /// <summary>
    /// Returns the thing that the robot works on, or the building to which that belongs; null for gardeners and those without work.
    /// </summary>
    public Component InspectTarget()
    {
        if (JobRepair.Lives()) return JobRepair;
        if (JobWall.Lives()) return JobWall;
        if (JobLab.Lives()) return JobLab;
        if (JobHeap.Lives()) return JobHeap;
        if (JobOrbFix.Lives()) return JobOrbFix;
        if (JobOrbDig.Lives()) return JobOrbDig;
        if (JobOre.Lives()) return JobOre;
        if (JobRock.Lives()) return JobRock;
        if (JobPile.Lives()) return JobPile;
        if (JobCall != null) return JobCall.Owner;
        if (jobDome.Lives()) return Glass(jobDome);
        if (jobTitan.Lives()) return jobTitan;
        if (haul.Lives()) return haul;
        if (jobSweep.Lives()) return jobSweep.Plinth.Lives() ? jobSweep.Plinth : jobSweep;
        if (jobPlinth.Lives()) return jobPlinth;
        if (domeBuild.Lives()) return Glass(domeBuild);
        return JobRuin?.Building ?? (Component)jobBlockade.Alive();
    }

    /// <summary>The tree's glass dome; the tree itself while it has none.</summary>
    static Component Glass(TreeCore tree) => tree.Dome.Lives() ? tree.Dome : tree;

    /// <summary>What the robot does or is on its way to do; empty for gardeners and those without work.</summary>
    public string InspectDoing
    {
        get
        {
            if (JobRepair.Lives()) return Doing("чинить стену", "чинит стену");
            if (JobWall.Lives()) return Doing("строить стену", "строит стену");
            if (JobLab.Lives()) return Doing("разбирать лабораторию", "разбирает лабораторию");
            if (JobHeap.Lives()) return Doing("копать кучу принтера", "копает кучу принтера");
            if (JobOrbFix.Lives()) return Doing("варить шар", "варит шар");
            if (JobOrbDig.Lives()) return Doing("копать шар", "копает шар");
            if (JobOre.Lives()) return Doing("копать железо", "копает железо");
            if (JobRock.Lives()) return Doing("копать энергию", "копает энергию");
            if (JobPile.Lives()) return Doing("копать кучу железа", "копает кучу железа");
            if (JobCall != null) return InspectAtWork ? "ждёт у фабрики" : "идёт на фабрику";
            if (jobDome.Lives()) return Doing("варить трещины колбы", "варит трещины колбы");
            if (jobTitan.Lives()) return Doing("чинить Титана", "чинит Титана");
            if (haul.Lives()) return haulHooked ? "тащит обломок в шахту" : "идёт за обломком Титана";
            if (jobSweep.Lives()) return Doing("сводить осколки колбы", "сводит осколки колбы");
            if (jobPlinth.Lives()) return Doing("чинить постамент", "чинит постамент");
            if (domeBuild.Lives()) return Doing("строить колбу", "строит колбу");
            if (JobRuin != null) return Doing("снимать трещины фасада", "снимает трещины фасада");
            return jobBlockade.Lives() ? Doing("растворять завал", "растворяет завал") : "";
        }
    }

    string Doing(string go, string work) => InspectAtWork ? work : TextPool.Of($"идёт {go}");

    /// <summary>Returns how the robot sits out a storm; empty if it doesn't. "at" gets the building that shelters it, or null.</summary>
    public string InspectShelter(out Component at)
    {
        at = null;
        if (World.I.Alive() is not { } w || !InStorm) return "";
        if (stormMenders.Contains(this)) return "дежурит у колбы в ураган";
        if (float.IsNaN(shelterX)) return "";
        string place = "у робозавода";
        if (shelterWall.Lives()) (place, at) = ("у стены", shelterWall);
        else if (w.Hq.Lives() && Math.Abs(w.Hq.X - shelterX) < Math.Abs(World.FACTORY_X - shelterX))
            (place, at) = ("у главной базы", w.Hq);
        else at = w.Factory.Alive();
        string way = Math.Abs(shelterX - X) <= SHELTERED_NEAR ? "пережидает ураган" : "едет прятаться от урагана";
        return TextPool.Of($"{way} {place}");
    }

    /// <summary>Whether a storm keeps the robot from its usual work. Gunners go on in any storm.</summary>
    bool InStorm => Job != Role.Gunner && Weather.I.Alive() is { Dust: > DUST_SHELTER };

    /// <summary>What keeps the robot from its work; empty for nothing.</summary>
    string HoldWord
    {
        get
        {
            if (Grabbed) return "в лапах";
            if (knockT > 0) return "подброшена";
            if (rig.Arriving) return "собирается";
            if (parade != ParadeAct.None) return "на параде";
            if (World.I.Alive() is { } w && Ridden(w)) return "летун на голове";
            // At the tree, or on the way there, for the release of its oxygen.
            if (gatherGo) return "на сборе к выпуску";
            if (InStorm) return stormMenders.Contains(this) ? "дежурит у колбы в ураган" : "пережидает ураган";
            return scared ? SCARED_WORD : "";
        }
    }
}
