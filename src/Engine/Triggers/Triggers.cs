namespace Engine;

/// <summary>
/// Finds which colliders overlap and tells the scripts on their objects. Colliders are kept sorted by their left
/// edge, which hardly changes from step to step; events come in the order of the colliders' numbers.
/// </summary>
public static class Triggers
{
    const int layerCount = 32;

    readonly record struct Contact(uint Key, Collider A, Collider B, int SwitchingsA, int SwitchingsB)
    {
        public bool StillHolds => A.Switchings == SwitchingsA && B.Switchings == SwitchingsB;
    }

    static readonly List<Collider> colliders = new(1024);
    static readonly List<Contact> found = new(1024);
    static List<Contact> contacts = new(1024), before = new(1024);
    static ulong[] order = new ulong[1024], spare = new ulong[1024];
    static readonly uint[] met = Enumerable.Repeat(uint.MaxValue, layerCount).ToArray();
    static int lastId;

    /// <summary>Says whether objects of two layers notice each other at all.</summary>
    public static void SetMeeting(int layerA, int layerB, bool meet)
    {
        Set(ref met[layerA], layerB);
        Set(ref met[layerB], layerA);

        void Set(ref uint mask, int layer) => mask = meet ? mask | 1u << layer : mask & ~(1u << layer);
    }

    internal static void Enlist(Collider collider)
    {
        if (collider.Listed) return;

        collider.Listed = true;
        if (collider.Id == 0) collider.Id = ++lastId;
        colliders.Add(collider);
    }

    internal static void Step()
    {
        Sort();
        (contacts, before) = (before, contacts);
        FindOverlaps();
        SortContacts();
        TellChanges();
    }

    static void Sort()
    {
        int kept = 0;
        for (int i = 0; i < colliders.Count; i++)
        {
            Collider collider = colliders[i];
            if (!collider.IsOn)
            {
                collider.Listed = false;
                continue;
            }
            collider.Place();
            int place = kept++;
            for (; place > 0 && colliders[place - 1].Left > collider.Left; place--) colliders[place] = colliders[place - 1];
            colliders[place] = collider;
        }
        colliders.RemoveRange(kept, colliders.Count - kept);
    }

    static void FindOverlaps()
    {
        found.Clear();
        for (int i = 0; i < colliders.Count; i++)
        {
            Collider a = colliders[i];
            uint meets = met[a.Object.Layer];
            for (int j = i + 1; j < colliders.Count && colliders[j].Left <= a.Right; j++)
            {
                Collider b = colliders[j];
                if (b.Bottom > a.Top || b.Top < a.Bottom || (meets >> b.Object.Layer & 1) == 0 || a.Object == b.Object) continue;
                if (!Collider.Overlap(a, b)) continue;

                (Collider first, Collider second) = a.Id < b.Id ? (a, b) : (b, a);
                found.Add(new((uint)first.Id << 16 | (uint)second.Id, first, second, first.Switchings, second.Switchings));
            }
        }
    }

    /// <summary>A dense crowd has thousands of contacts, so their keys are sorted byte by byte, each with its place behind it.</summary>
    static void SortContacts()
    {
        int count = found.Count;
        if (order.Length < count) (order, spare) = (new ulong[count * 2], new ulong[count * 2]);
        for (int i = 0; i < count; i++) order[i] = (ulong)found[i].Key << 32 | (uint)i;

        Span<int> starts = stackalloc int[257];
        for (int shift = 32; shift < 64; shift += 8)
        {
            starts.Clear();
            for (int i = 0; i < count; i++) starts[(byte)(order[i] >> shift) + 1]++;
            for (int i = 1; i < 256; i++) starts[i] += starts[i - 1];
            for (int i = 0; i < count; i++) spare[starts[(byte)(order[i] >> shift)]++] = order[i];
            (order, spare) = (spare, order);
        }

        contacts.Clear();
        for (int i = 0; i < count; i++) contacts.Add(found[(int)(uint)order[i]]);
    }

    /// <summary>Walks the old and the new contacts side by side; ends are told before beginnings.</summary>
    static void TellChanges()
    {
        int now = 0;
        foreach (Contact old in before)
        {
            while (now < contacts.Count && contacts[now].Key < old.Key) now++;
            if (now < contacts.Count && contacts[now].Key == old.Key && old.StillHolds) continue;

            if (old.A.IsOn) Tell(old.A, old.B, begins: false);
            if (old.B.IsOn) Tell(old.B, old.A, begins: false);
        }

        int then = 0;
        for (int i = 0; i < contacts.Count; i++)
        {
            Contact contact = contacts[i];
            while (then < before.Count && before[then].Key < contact.Key) then++;
            if (then < before.Count && before[then].Key == contact.Key
                && before[then].SwitchingsA == contact.SwitchingsA && before[then].SwitchingsB == contact.SwitchingsB) continue;
            if (!contact.StillHolds) continue;           // an earlier event of this step hid one of the two

            // Both hear of it, even if the first one hides itself or the other.
            Tell(contact.A, contact.B, begins: true);
            Tell(contact.B, contact.A, begins: true);
        }
    }

    static void Tell(Collider receiver, Collider other, bool begins)
    {
        IReadOnlyList<Component> components = receiver.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not SceneScript { Ready: true } script) continue;

            try
            {
                if (begins) script.ContactEnter(other);
                else script.ContactExit(other);
            }
            catch (Exception error)
            {
                Log.Error($"{script.GetType().Name} on {script.Object.Name} failed at a contact with {other.Object.Name}", error);
            }
        }
    }

    internal static void Clear()
    {
        foreach (Collider collider in colliders) collider.Listed = false;
        colliders.Clear();
        contacts.Clear();
        before.Clear();
        lastId = 0;                          // numbers fit into two bytes as long as each scene starts anew
    }
}
