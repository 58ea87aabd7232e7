using System.Globalization;
using System.Text;

namespace Tarnwel;

// A robot's state in one line, for logs.
public partial class Robot
{
    /// <summary>The bits of a robot's id that the trace shows.</summary>
    const int ID_SHOWN = 0xFFFF;

    /// <summary>Returns trade, world x, and the step and height of a gardener's trip into the tree: "Planter@120/OnLift^40".</summary>
    public string Report()
    {
        int up = Maths.RoundInt(height);
        return $"{Job}@{Maths.RoundInt(X)}{(visit != Visit.None ? "/" + visit : "")}{(up > 0 ? "^" + up : "")}";
    }

    public string TraceState => Trace(new()).ToString();

    /// <summary>Appends the robot's state for the trace.</summary>
    public StringBuilder Trace(StringBuilder text)
    {
        text.Append(Enum.GetName(Job)).Whole("#", Object.Id & ID_SHOWN).Whole(" x=", X).Whole(" vx=", vx).Number(" hp=", Hp);
        if (JobWall.Lives()) text.Whole(" стена@", JobWall.X);
        text.If(domeBuild.Lives(), " колба");
        if (haul.Lives())
            text.Append(" волок:").Append(haul.Object.Name).Append(haulHooked ? " на тросе" : " идёт")
                .Number(" натяг=", haul.Stretch);
        return text.If(siteStarted, " взялся").If(working, " работает").If(scared, " напуган");
    }
}
