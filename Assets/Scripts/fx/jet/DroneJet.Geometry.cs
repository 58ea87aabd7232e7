namespace Tarnwel;

// Where the nozzles are and were, and the flat things that the gas meets.
public partial class DroneJet
{
    /// <summary>Maximum number of nozzles and floors.</summary>
    const int NOZZLES = 3, FLOORS = 4;

    /// <summary>Number of ticks for which the nozzles' places are remembered.</summary>
    const int HIST = 96;

    /// <summary>X of the left, the right and the middle nozzle in the simulation: Shift and Turn move only its picture.</summary>
    readonly float[] nozX = new float[NOZZLES];

    /// <summary>Number of nozzles: 2 or 3. An engine with a single one has two in the same place.</summary>
    int nozN = 2;

    /// <summary>Height of the nozzles in the simulation, and width of each in pixels.</summary>
    float nozY, nozW = 18;

    /// <summary>Height and ends of each floor.</summary>
    readonly float[] floorY = new float[FLOORS], floorFrom = new float[FLOORS], floorTo = new float[FLOORS];

    /// <summary>Number of floors.</summary>
    int floors;

    /// <summary>Height and ends of the craft's underside.</summary>
    float bellyY, bellyFrom, bellyTo;

    /// <summary>A ring buffer of the last ticks: the jet's time ("wall") at each, and the x of the three nozzles then.</summary>
    readonly float[] histT = new float[HIST];
    readonly Vector3[] histX = new Vector3[HIST];

    /// <summary>Index of the newest entry, and number of entries that are filled.</summary>
    int histAt, histN;

    /// <summary>Whether a floor was set. Its height may still be negative infinity, which stands for no ground at all.</summary>
    public bool hasFloor => floors > 0;

    /// <summary>X of the middle between the nozzles.</summary>
    float Middle => (nozX[0] + nozX[1]) / 2;

    /// <summary>Height of the lower one of the floors under the left and the right nozzle.</summary>
    float LowerFloor => Math.Min(FloorAt(nozX[0]), FloorAt(nozX[1]));

    /// <summary>Sets the nozzles' places. For an engine with one nozzle, left and right are equal.</summary>
    public void Nozzles(float left, float right, float y, float width)
    {
        (nozX[0], nozX[1], nozX[2]) = (left, right, (left + right) / 2);
        (nozN, nozY, nozW) = (2, y, width);
    }

    /// <summary>Sets the places of three nozzles.</summary>
    public void Nozzles3(float left, float mid, float right, float y, float width)
    {
        Nozzles(left, right, y, width);
        (nozX[2], nozN) = (mid, 3);
    }

    /// <summary>
    /// Sets the only floor, which is endless unless its ends are given. <see cref="AddFloor"/> adds up to three more.
    /// </summary>
    /// <param name="y">Height of the floor; negative infinity if there is none.</param>
    public void Floor(float y, float from = float.NegativeInfinity, float to = float.PositiveInfinity)
    {
        floors = 0;
        AddFloor(y, from, to);
    }

    public void AddFloor(float y, float from, float to)
    {
        if (floors == FLOORS) return;
        (floorY[floors], floorFrom[floors], floorTo[floors]) = (y, from, to);
        floors++;
    }

    /// <summary>Sets the craft's underside, which stops gas that comes back from the ground.</summary>
    public void Belly(float y, float from, float to) => (bellyY, bellyFrom, bellyTo) = (y, from, to);

    /// <summary>Returns the height of the floor at x; negative infinity if there is none.</summary>
    float FloorAt(float x)
    {
        float y = float.NegativeInfinity;
        for (int i = 0; i < floors; i++)
            if (floorFrom[i] <= x && x < floorTo[i] && floorY[i] > y) y = floorY[i];
        return y;
    }

    bool UnderBelly(float x) => bellyFrom < x && x < bellyTo;

    void RememberNozzles()
    {
        histAt = (histAt + 1) % HIST;
        (histT[histAt], histX[histAt]) = (wall, new(nozX));
        histN = Math.Min(histN + 1, HIST);
    }

    /// <summary>Returns the x of a nozzle "back" seconds ago, as far as that is remembered.</summary>
    float PastX(int nozzle, float back)
    {
        if (histN == 0) return nozX[nozzle];
        float then = histT[histAt] - back;
        int newer = histAt;
        for (int i = 1; i < histN; i++)
        {
            int older = (newer + HIST - 1) % HIST;
            if (histT[older] <= then)
            {
                float span = histT[newer] - histT[older];
                return Maths.Lerp(histX[older][nozzle], histX[newer][nozzle], span > 1e-5f ? (then - histT[older]) / span : 0);
            }
            newer = older;
        }
        return histX[newer][nozzle];
    }
}
