using System.Collections;

namespace Tarnwel;

/// <summary>Gives a hero a new backpack, under a dome.</summary>
public sealed partial class PackHandover : Component
{
    /// <summary>Who is being served.</summary>
    public Protagonist Hero { get; private set; }

    /// <summary>Energy or planks still pour into the new backpack.</summary>
    [Unbuilt] public bool Pouring => false;

    /// <summary>The owner's name begins its lines in the log.</summary>
    [Unbuilt] public void Init(string owner, int half, int height, int order) { }
    [Unbuilt] public void SetDomeOrder(int order) { }

    /// <summary>Leads the hero under the dome; ends when he stands there alone, or the wait is over.</summary>
    [Unbuilt]
    public IEnumerator Begin(Protagonist hero, float packX, float face, float wait)
    {
        yield break;
    }

    [Unbuilt] public void DropOld(PackShape next) { }

    /// <summary>The new backpack is on the hero's back.</summary>
    [Unbuilt] public void Seated() { }
    [Unbuilt] public void Finish() { }

    /// <summary>The nearest hero who sits in his walker.</summary>
    [Unbuilt] public static Protagonist Nearest(float x) => null;

    /// <summary>Planks on their way to any hero, or to this one, who then takes them at once.</summary>
    [Unbuilt] public static int PlanksQueued() => 0;
    [Unbuilt] public static int TakeQueued(Protagonist h) => 0;
}
