using Session = Tarnwel.GameStats.Session;

namespace Tarnwel;

// What the buttons do. Loading or deleting a party takes two clicks; those that were chosen before are deleted by one.
public sealed partial class StatsWindow
{
    /// <summary>Real seconds for which a first click waits for the second, and a copy button shows its check mark.</summary>
    const float ARM = 2, COPIED = 1.2f;

    /// <summary>Remembers the first of the two clicks that a risky button takes.</summary>
    struct Armed
    {
        public object What;
        double at;

        /// <summary>Notes a click; returns true if it is the second one on the same thing.</summary>
        public bool Confirms(object what)
        {
            Expire();
            bool again = What == what;
            (What, at) = (again ? null : what, Time.RealNow);
            return again;
        }

        /// <summary>Forgets a first click that waited too long; returns true if it just did.</summary>
        public bool Expire()
        {
            if (What == null || Time.RealNow - at <= ARM) return false;
            What = null;
            return true;
        }
    }

    /// <summary>First clicks on a row's buttons that delete and load.</summary>
    Armed armedDelete, armedLoad;

    /// <summary>Whether the rows show boxes in which parties are chosen.</summary>
    bool selecting;
    readonly List<Session> chosen = [];

    /// <summary>The party whose box was clicked last. A range that is chosen with Shift begins there.</summary>
    Session lastCheck;

    bool AllChosen => chosen.Count > 0 && chosen.Count == GameStats.Sessions.Count(Deletable);

    static string CopyGlyph(double? copiedAt) => Time.RealNow - copiedAt < COPIED ? I_DONE : I_COPY;

    /// <summary>
    /// Returns the click action of a button in row k. Rows are made once, so only the click looks up which party the row shows.
    /// </summary>
    Action OnRow(int k, Action<Session> act) => () =>
    {
        if (k < GameStats.Sessions.Count) act(GameStats.Sessions[k]);
        Refresh();
    };

    static void Fav(Session record) => GameStats.SetFav(record, !record.fav);

    /// <summary>Ticks a record's box or clears it; with Shift, also those of all records between it and the last click.</summary>
    void Check(Session record)
    {
        if (!selecting || !Deletable(record)) return;
        List<Session> records = [.. GameStats.Sessions];
        int to = records.IndexOf(record),
            from = GameInput.ShiftHeld && records.Contains(lastCheck) ? records.IndexOf(lastCheck) : to;
        var range = records.GetRange(Math.Min(from, to), Math.Abs(to - from) + 1);
        bool choose = !chosen.Contains(record);
        chosen.RemoveAll(range.Contains);
        if (choose) chosen.AddRange(range.Where(Deletable));
        lastCheck = record;
    }

    void Load(Session record)
    {
        if (!SaveGame.HasParty(record.id) || !armedLoad.Confirms(record)) return;
        Hide();
        menu.LoadParty(record.id);
    }

    /// <summary>Copies a party's report to the clipboard; returns the real time of that.</summary>
    static double Copy(Session record)
    {
        Desktop.Clipboard = GameStats.Report(record);
        return Time.RealNow;
    }

    void Delete(Session record)
    {
        if (Deletable(record) && armedDelete.Confirms(record)) Remove([record]);
    }

    void Remove(List<Session> records)
    {
        if (records.Contains(viewing)) CloseReport();
        GameStats.Remove(records);
    }

    /// <summary>
    /// The click of the trash button above the list: begins choosing, or deletes what is chosen and ends it.
    /// </summary>
    void TopTrash()
    {
        armedDelete = default;
        if (!selecting) selecting = true;
        else
        {
            Remove(chosen);
            StopSelecting();
        }
        Refresh();
    }

    void StopSelecting()
    {
        (selecting, lastCheck) = (false, null);
        chosen.Clear();
    }

    /// <summary>Chooses all parties that may be deleted, or none if all of them are chosen already.</summary>
    void SelectAll()
    {
        bool all = AllChosen;
        chosen.Clear();
        if (selecting && !all) chosen.AddRange(GameStats.Sessions.Where(Deletable));
        Refresh();
    }
}
