namespace Tarnwel;

// What it does, in words.
public partial class Robot
{
    [Unbuilt] public Component InspectTarget() => null;
    [Unbuilt] public string InspectDoing => "";
    [Unbuilt] public bool InspectAtWork => false;

    /// <summary>Whom a gunner shoots at.</summary>
    [Unbuilt] public Enemy InspectFoe { get; private set; }
    public bool InspectFlees => scared;
    public float InspectPace => speed;

    /// <summary>How it sits out a storm, and at what.</summary>
    [Unbuilt]
    public string InspectShelter(out Component at)
    {
        at = null;
        return "";
    }

    [Unbuilt] public string Report() => "";
    [Unbuilt] public string TraceState => "";

    /// <summary>Its name in the statistics.</summary>
    [Unbuilt] public string StatsWho => "";
}
