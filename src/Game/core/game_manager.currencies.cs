using Engine;

namespace Game;

public sealed partial class game_manager
{
    public static int free_item_ticket, free_drone_ticket;
    public int gold_total, iron_total, dna_total, stone_total, gem_total;

    public void gold_plus(int amount) { }
    public void iron_plus(int amount) { }
    public void dna_plus(int amount) { }
    public void stone_plus(int amount) { }
    public void gem_plus(int amount) { }
    public void free_item_ticket_plus(int amount) { }
    public void free_drone_ticket_plus(int amount) { }
    public void gold_save() { }

    public void gold_no() { }
    public void gem_no() { }
    public void dna_no() { }

    public void iron_dna_top_show(bool thue_false) { }
}
