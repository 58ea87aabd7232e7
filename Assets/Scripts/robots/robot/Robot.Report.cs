using System.Globalization;
using System.Text;

namespace Tarnwel;

// Its state in one line, for logs.
public partial class Robot
{
    const int ID_SHOWN = 0xFFFF;

    public string Report()
    {
        int up = Maths.RoundInt(rig.Raise.Y - sink.Y);
        return $"{Job}@{Maths.RoundInt(X)}{(visit != Visit.None ? "/" + visit : "")}{(up > 0 ? "^" + up : "")}";
    }

    public string TraceState => Trace(new()).ToString();

    /// <summary>Appends its state for the trace.</summary>
    public StringBuilder Trace(StringBuilder text)
    {
        text.Append($"{Job}#{Object.Id & ID_SHOWN} x={Maths.RoundInt(X)} vx={Maths.RoundInt(vx)} hp={Hp:0.#}");
        if (JobWall.Lives()) text.Append($" стена@{Maths.RoundInt(JobWall.X)}");
        if (domeBuild.Lives()) text.Append(" колба");
        if (haul.Lives())
            text.Append($" волок:{haul.Object.Name} {(haulHooked ? "на тросе" : "идёт")} натяг={haul.Stretch:0.#}");
        return text.Append(siteStarted ? " взялся" : "").Append(working ? " работает" : "").Append(scared ? " напуган" : "");
    }
}
