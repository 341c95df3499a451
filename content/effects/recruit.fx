use level_up
