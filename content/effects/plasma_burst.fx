use shock_burst colour #d890ff size 1.2
