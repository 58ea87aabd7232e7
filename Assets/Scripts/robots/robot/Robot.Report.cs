using System.Globalization;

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

    public string TraceState
    {
        get
        {
            string hp = Hp.ToString("0.#", CultureInfo.InvariantCulture);
            string text = $"{Job}#{Object.Id & ID_SHOWN} x={Maths.RoundInt(X)} vx={Maths.RoundInt(vx)} hp={hp}";
            if (JobWall.Lives()) text += " стена@" + Maths.RoundInt(JobWall.X);
            if (domeBuild.Lives()) text += " колба";
            if (haul.Lives())
            {
                string stretch = haul.Stretch.ToString("0.#", CultureInfo.InvariantCulture);
                text += $" волок:{haul.Object.Name}{(haulHooked ? " на тросе" : " идёт")} натяг={stretch}";
            }
            if (siteStarted) text += " взялся";
            if (working) text += " работает";
            return scared ? text + " напуган" : text;
        }
    }
}
